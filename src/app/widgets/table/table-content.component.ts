import { AsyncPipe, NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, input } from '@angular/core';
import { Observable } from 'rxjs';
import { rowsOfPage } from './paging';
import { TableEmptyState, TablePagination } from './table.models';

@Component({
  selector: 'orvel-table-content',
  imports: [AsyncPipe, NgComponentOutlet],
  template: `
    @let rows = (data$() | async) ?? [];
    @let pagination = pagination$() | async;
    @let emptyState = emptyState$() | async;
    @for (row of rowsOfPage(rows, pagination); track $index) {
      <ng-container *ngComponentOutlet="rowComponent(); inputs: { row }" />
    }
    @if (!rows.length && emptyState) {
      <div class="empty" role="row">
        <div role="cell">
          <img
            width="120"
            height="120"
            fetchpriority="high"
            [src]="emptyState.imageUrl"
            [alt]="emptyState.title"
          />
          <p class="title">{{ emptyState.title }}</p>
          <p>{{ emptyState.subTitle }}</p>
        </div>
      </div>
    }
  `,
  styleUrl: './table-content.component.scss',
  host: { role: 'rowgroup', tabindex: '0' }, // so that the keyboard can scroll it
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TableContentComponent {
  readonly data$ = input.required<Observable<object[]>>();
  readonly rowComponent = input.required<Type<unknown>>();
  readonly pagination$ = input.required<Observable<TablePagination>>();
  readonly emptyState$ = input.required<Observable<TableEmptyState | null>>();

  protected readonly rowsOfPage = rowsOfPage;
}
