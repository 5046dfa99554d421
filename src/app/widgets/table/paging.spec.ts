import { lastPage, pageLinks, rowsOfPage } from './paging';
import { TablePagination } from './table.models';

const rows = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
const pagination = (values: Partial<TablePagination>): TablePagination => ({
  itemsPerPage: 25,
  pageSize: 25,
  currentPage: 1,
  total: 60,
  range: '',
  ...values,
});

it.each([
  { page: 1, last: 1, links: '1' },
  { page: 3, last: 5, links: '1 2 3 4 5' },
  { page: 3, last: 6, links: '1 2 3 (4) 6' },
  { page: 4, last: 6, links: '1 (3) 4 5 6' },
  { page: 10, last: 20, links: '1 (9) 10 (11) 20' },
  { page: 18, last: 20, links: '1 (17) 18 19 20' },
])('links page $page of $last to $links', ({ page, last, links }) => {
  const texts = pageLinks(page, last).map((link) => (link.isGap ? `(${link.page})` : link.page));
  expect(texts.join(' ')).toBe(links);
});

it.each([
  { from: 'all rows', count: 60, values: { currentPage: 3 }, shown: [51, 60], last: 3 },
  { from: 'all rows, page size unknown', count: 60, values: { itemsPerPage: 0 }, shown: [1, 60], last: 1 },
  {
    from: 'one page of the service',
    count: 25,
    values: { currentPage: 2, totalItems: 240 },
    shown: [1, 25],
    last: 10,
  },
])('shows rows $shown from $from', ({ count, values, shown, last }) => {
  const page = rowsOfPage(rows(count), pagination(values));
  expect([page[0], page.at(-1)]).toEqual(shown);
  expect(lastPage(pagination(values))).toBe(last);
});

it('shows the first 25 rows until it knows more', () => {
  expect(rowsOfPage(rows(60), null)).toEqual(rows(25));
});
