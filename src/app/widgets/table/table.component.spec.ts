import { Component, input, inputBinding, outputBinding } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { controlNamed, provideTexts } from '@app/core/testing';
import { TableComponent } from './table.component';
import { TableEmptyState, TableHeaderColumn, TablePagination } from './table.models';

@Component({ selector: 'orvel-test-row', template: '{{ row().name }}' })
class RowComponent {
  readonly row = input.required<{ name: string }>();
}

const column = (value: string, values: Partial<TableHeaderColumn> = {}): TableHeaderColumn => ({
  value,
  label: `common.${value}`,
  sortable: true,
  width: 6,
  iconClass: 'import-export',
  asc: false,
  ...values,
});

describe('TableComponent', () => {
  const onSort = vi.fn();
  const onPage = vi.fn();
  let fixture: ComponentFixture<TableComponent>;
  let data$: BehaviorSubject<{ name: string }[]>;
  let pagination$: BehaviorSubject<TablePagination>;
  const table = () => fixture.nativeElement as HTMLElement;

  beforeEach(async () => {
    vi.clearAllMocks();
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    const header$ = new BehaviorSubject([
      column('position', { iconClass: 'arrow-up', asc: true }),
      column('name', { sortable: false }),
      column('score', { iconClass: 'arrow-down' }),
      column('department'),
    ]);
    data$ = new BehaviorSubject(Array.from({ length: 60 }, (_, index) => ({ name: `${index + 1}` })));
    pagination$ = new BehaviorSubject({
      itemsPerPage: 25,
      pageSize: 25,
      currentPage: 3,
      total: 60,
      range: '51-60',
    });
    const emptyState$ = new BehaviorSubject<TableEmptyState | null>({
      imageUrl: '',
      title: 'Empty',
      subTitle: '',
    });
    const inputs = { header$, data$, pagination$, emptyState$, rowComponent: RowComponent };
    fixture = TestBed.createComponent(TableComponent, {
      bindings: [
        ...Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value)),
        outputBinding('filterUpdate', onSort),
        outputBinding('requestPage', onPage),
      ],
    });
    await fixture.whenStable();
  });

  it('asks for the other order of a column, and tells screen readers the present one', () => {
    const headings = [...table().querySelectorAll<HTMLElement>('[role=columnheader]')];
    expect(headings.map((heading) => heading.ariaSort)).toEqual(['ascending', null, 'descending', 'none']);
    for (const heading of headings) heading.querySelector<HTMLElement>('[title]')!.click();
    expect(onSort.mock.calls.map(([{ sortBy }]) => sortBy)).toEqual([
      { field: 'position', asc: false },
      { field: 'score', asc: true },
      { field: 'department', asc: true },
    ]);
  });

  it('asks for other pages, but not for the present one nor for one behind the last', () => {
    for (const name of ['3', 'Next', '1', 'Previous']) controlNamed(name, table()).click();
    expect(onPage.mock.calls.map(([{ currentPage }]) => currentPage)).toEqual([1, 2]);
  });

  it('asks for the last page when larger pages leave the present one behind it', async () => {
    const size = table().querySelector('select')!;
    expect(size.value).toBe('25');
    size.value = '100';
    size.dispatchEvent(new Event('change'));
    expect(onPage).toHaveBeenLastCalledWith({ pageSize: 100, currentPage: 3 });

    pagination$.next({ ...pagination$.value, itemsPerPage: 100, pageSize: 100 });
    await fixture.whenStable();
    await vi.waitFor(() => expect(onPage).toHaveBeenLastCalledWith({ pageSize: 100, currentPage: 1 }));
  });

  it('shows the rows of the page, and the empty card only without rows', async () => {
    const rows = () => [...table().querySelectorAll('orvel-test-row')].map((row) => row.textContent);
    expect(rows()).toEqual(['51', '52', '53', '54', '55', '56', '57', '58', '59', '60']);
    expect(table().textContent).not.toContain('Empty');

    data$.next([]);
    pagination$.next({ ...pagination$.value, total: 0 });
    await fixture.whenStable();
    expect(rows()).toEqual([]);
    expect(table().textContent).toContain('Empty');
    expect(table().querySelector('select')).toBeNull();
  });
});
