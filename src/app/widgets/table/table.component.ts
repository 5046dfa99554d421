import { AsyncPipe } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Type,
  ViewEncapsulation,
  inject,
  input,
  output,
} from '@angular/core';
import { Observable } from 'rxjs';
import { TableContentComponent } from './table-content.component';
import { TableFooterComponent } from './table-footer.component';
import { TableHeaderComponent } from './table-header.component';
import {
  TableEmptyState,
  TableHeaderColumn,
  TablePageRequest,
  TablePagination,
  TableSortRequest,
} from './table.models';

/**
 * A sortable table in pages. It only asks: its screen sorts, loads and counts, then sends new values.
 *
 * `rowComponent` draws one row, its input `row`. The component's element has the role "row"; in it each cell has the
 * role "cell" and a class from "width-1" to "width-12".
 */
@Component({
  selector: 'orvel-table',
  imports: [AsyncPipe, TableContentComponent, TableFooterComponent, TableHeaderComponent],
  template: `
    <div class="table" role="table">
      <orvel-table-header role="rowgroup" [header$]="header$()" (sortingChange)="filterUpdate.emit($event)" />
      <div class="table-body" [class.height--100]="emptyState$() | async">
        <orvel-table-content
          [data$]="data$()"
          [rowComponent]="rowComponent()"
          [pagination$]="pagination$()"
          [emptyState$]="emptyState$()"
        />
      </div>
    </div>
    <orvel-table-footer [pagination$]="pagination$()" (requestPage)="turnPage($event)" />
  `,
  styleUrl: './table.component.scss',
  encapsulation: ViewEncapsulation.None, // its rules reach into the rows
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TableComponent {
  readonly header$ = input.required<Observable<TableHeaderColumn[]>>();
  readonly data$ = input.required<Observable<object[]>>();
  readonly rowComponent = input.required<Type<unknown>>();
  readonly pagination$ = input.required<Observable<TablePagination>>();
  readonly emptyState$ = input.required<Observable<TableEmptyState | null>>();
  readonly filterUpdate = output<TableSortRequest>();
  readonly requestPage = output<TablePageRequest>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** Whoever has read to the end of a page begins at the start of the next one. */
  protected turnPage(request: TablePageRequest): void {
    this.host.querySelector('orvel-table-content > :first-child')?.scrollIntoView({ block: 'nearest' });
    this.requestPage.emit(request);
  }
}
