import { AsyncPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { Observable } from 'rxjs';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { TableHeaderColumn, TableSortRequest } from './table.models';

@Component({
  selector: 'orvel-table-header',
  imports: [AsyncPipe, I18nPipe, OrvelIconComponent],
  template: `
    <div role="row">
      @for (column of header$() | async; track column.value) {
        @let label = column.label | i18n;
        <div role="columnheader" [class]="'width-' + column.width" [attr.aria-sort]="orderOf(column)">
          @if (column.sortable) {
            <button type="button" [title]="label" (click)="emitSorting(column)">
              <span class="one-line">{{ label }}</span>
              <orvel-icon [class.sorted]="column.iconClass !== 'import-export'" [icon]="column.iconClass" />
            </button>
          } @else {
            <span class="one-line" [title]="label">{{ label }}</span>
          }
        </div>
      }
    </div>
  `,
  styleUrl: './table-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TableHeaderComponent {
  readonly header$ = input.required<Observable<TableHeaderColumn[]>>();
  readonly sortingChange = output<TableSortRequest>();

  protected emitSorting({ value, asc }: TableHeaderColumn): void {
    this.sortingChange.emit({ sortBy: { field: value, asc: !asc } });
  }

  protected orderOf({ sortable, asc, iconClass }: TableHeaderColumn): string | null {
    if (!sortable) return null;
    if (asc) return 'ascending';
    return iconClass === 'arrow-down' ? 'descending' : 'none';
  }
}
