import { ChangeDetectionStrategy, Component, computed, input, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { of } from 'rxjs';
import { PillComponent } from '@app/ui/components';
import { TableHeaderColumn, TablePageRequest, TablePagination, TableSortRequest } from '@app/widgets';
import { ExpansionPanelComponent, TableComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

interface Score {
  position: number;
  name: string;
  score: number;
}

const NAMES = [
  'Amara Okafor',
  'Marco Bellini',
  'Mei Tanaka',
  'Lucía Ferrer',
  'Jonas Lindqvist',
  'Daniel Ortega',
];
const SCORES: Score[] = Array.from({ length: 310 }, (_, index) => ({
  position: index + 1,
  name: `${NAMES[(index * 5) % 6]} ${index + 1}`,
  score: 4000 - index * 12,
}));

@Component({
  selector: 'gallery-score-row',
  template: `
    <span role="cell" class="width-2">{{ row().position }}</span>
    <strong role="cell" class="width-8">{{ row().name }}</strong>
    <span role="cell" class="width-2">{{ row().score }}</span>
  `,
  host: { role: 'row' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
class ScoreRowComponent {
  readonly row = input.required<Score>();
}

@Component({
  selector: 'gallery-tables',
  imports: [ExampleComponent, ExpansionPanelComponent, PillComponent, TableComponent],
  template: `
    <gallery-example class="wide" name="Sorted and paged by its screen">
      <orvel-table
        [header$]="header$"
        [data$]="data$"
        [rowComponent]="rowComponent"
        [pagination$]="pagination$"
        [emptyState$]="none$"
        (filterUpdate)="sortBy.set($event.sortBy)"
        (requestPage)="page.set($event)"
      />
    </gallery-example>
    <gallery-example name="Without rows">
      <orvel-table
        [header$]="header$"
        [data$]="noRows$"
        [rowComponent]="rowComponent"
        [pagination$]="noPages$"
        [emptyState$]="emptyState$"
      />
    </gallery-example>
    <gallery-example name="Expansion panel">
      <orvel-expansion-panel [isExpanded]="true">
        <span expansion-panel-header>Contents <orvel-pill>2</orvel-pill></span>
        <p expansion-panel-content>Wine service, Opening the bar</p>
      </orvel-expansion-panel>
    </gallery-example>
  `,
  styles: `
    orvel-table {
      height: 420px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TablesSection {
  protected readonly rowComponent = ScoreRowComponent;
  protected readonly sortBy = signal<TableSortRequest['sortBy']>({ field: 'position', asc: true });
  protected readonly page = signal<TablePageRequest>({ pageSize: 25, currentPage: 1 });

  protected readonly header$ = toObservable(
    computed(() => [
      this.column('position', 'common.position', 2),
      { ...this.column('name', 'common.name', 8), sortable: false },
      this.column('score', 'common.score', 2),
    ]),
  );
  protected readonly data$ = toObservable(
    computed(() => {
      const { field, asc } = this.sortBy();
      const valueOf = (score: Score) => score[field as 'position' | 'score'];
      return SCORES.toSorted((one, other) => (valueOf(one) - valueOf(other)) * (asc ? 1 : -1));
    }),
  );
  protected readonly pagination$ = toObservable(
    computed((): TablePagination => {
      const { pageSize, currentPage } = this.page();
      const first = (currentPage - 1) * pageSize + 1;
      const range = `${first}-${Math.min(first + pageSize - 1, SCORES.length)}`;
      return { itemsPerPage: pageSize, pageSize, currentPage, total: SCORES.length, range };
    }),
  );
  protected readonly none$ = of(null);

  protected readonly noRows$ = of([]);
  protected readonly noPages$ = of({
    itemsPerPage: 25,
    pageSize: 25,
    currentPage: 1,
    total: 0,
    range: '0-0',
  });
  protected readonly emptyState$ = of({
    imageUrl: 'assets/images/shared/empty-state/empty-state-evaluations.png',
    title: 'No data available',
    subTitle: 'There is currently no leaderboard data available to display',
  });

  private column(value: string, label: string, width: number): TableHeaderColumn {
    const { field, asc } = this.sortBy();
    const isSorted = field === value;
    const iconClass = isSorted ? `arrow-${asc ? 'up' : 'down'}` : 'import-export';
    return { value, label, width, sortable: true, iconClass, asc: isSorted && asc };
  }
}
