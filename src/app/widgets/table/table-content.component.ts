import { AsyncPipe, NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, input } from '@angular/core';
import { Observable } from 'rxjs';
import { EmptyStateComponent } from '../lists/empty-state.component';
import { rowsOfPage } from './paging';
import { TableEmptyState, TablePagination } from './table.models';

@Component({
  selector: 'orvel-table-content',
  imports: [AsyncPipe, EmptyStateComponent, NgComponentOutlet],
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
          <orvel-empty-state
            [imageUrl]="emptyState.imageUrl"
            [title]="emptyState.title"
            [subtitle]="emptyState.subTitle"
          />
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
