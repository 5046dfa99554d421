import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, effect, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Observable, switchAll } from 'rxjs';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { lastPage, pageLinks } from './paging';
import { TablePageRequest, TablePagination } from './table.models';

@Component({
  selector: 'orvel-table-footer',
  imports: [I18nPipe, NgTemplateOutlet, OrvelIconComponent],
  templateUrl: './table-footer.component.html',
  styleUrl: './table-footer.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TableFooterComponent {
  readonly pagination$ = input.required<Observable<TablePagination>>();
  readonly requestPage = output<TablePageRequest>();

  protected readonly pageSize = [25, 50, 100];
  protected readonly pagination = toSignal(toObservable(this.pagination$).pipe(switchAll()));
  protected readonly currentPage = computed(() => this.pagination()?.currentPage || 1);
  protected readonly lastPage = computed(() => {
    const pagination = this.pagination();
    return pagination ? lastPage(pagination) : 1;
  });
  protected readonly links = computed(() => pageLinks(this.currentPage(), this.lastPage()));

  constructor() {
    // Larger pages or fewer rows can leave the current page behind the last one.
    effect((onCleanup) => {
      const page = Math.max(1, Math.min(this.currentPage(), this.lastPage()));
      if (!this.pagination()?.total || page === this.currentPage()) return;
      const timer = setTimeout(() => this.onRequestPage(page));
      onCleanup(() => clearTimeout(timer));
    });
  }

  protected onSizeChange(pageSize: number): void {
    this.requestPage.emit({ pageSize, currentPage: this.pagination()!.currentPage });
  }

  protected onRequestPage(currentPage: number): void {
    if (currentPage === this.currentPage() || currentPage < 1 || currentPage > this.lastPage()) return;
    this.requestPage.emit({ pageSize: this.pagination()!.pageSize, currentPage });
  }
}
