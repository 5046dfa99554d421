/*
 * Checks which requests DirectoryService sends and what it makes of the replies. A single table
 * drives it: `ask` starts a call, `answer` replies on the expected path, and the value that comes
 * out is compared with `result`. The shared constants pair raw replies with their mapped
 * counterparts, `companies` with `marina` and `employees` with `amara`.
 */
import { TestBed } from '@angular/core/testing';
import { answer, provideServer } from '@app/core/testing';
import { Observable, firstValueFrom } from 'rxjs';
import { DirectoryService } from './directory.service';

describe('DirectoryService', () => {
  let directory: DirectoryService;
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: provideServer() });
    directory = TestBed.inject(DirectoryService);
  });

  const pagination = { total_count: 1, total_pages: 1 };
  const companies = [{ id: 3, name: 'Marina Hotel', employees_count: 40 }];
  const employees = [{ id: 1204, full_name: 'Amara Okafor', company_name: 'Marina Hotel', chat_id: null }];
  const marina = { id: 3, name: 'Marina Hotel', employees: 40 };
  const amara = { id: 1204, name: 'Amara Okafor', company: 'Marina Hotel', chatUserId: undefined };

  // `ask` is a function because the table is built before `beforeEach` has assigned `directory`.
  it.each<{ ask: () => Observable<unknown>; path: string; reply: object; result: object }>([
    {
      ask: () => directory.getEngCompanies(2, 3),
      path: '/companies?page=2&per_page=3',
      reply: { companies, pagination },
      result: { companies: [marina], pagination },
    },
    {
      ask: () => directory.searchCompanies('mar', 1),
      path: '/companies?page=1&q=mar',
      reply: { companies, pagination },
      result: { companies: [marina], pagination },
    },
    {
      ask: () => directory.getEngCompanyDetails(3),
      path: '/companies/3',
      reply: companies[0],
      result: marina,
    },
    {
      ask: () => directory.getEngCompanyDetails(4),
      path: '/companies/4',
      reply: { id: 4, name: null }, // a branch that is about to open
      result: { id: 4, name: '', employees: 0 },
    },
    {
      ask: () => directory.getEngCompanyEmployees(3, 1, 15),
      path: '/companies/3/employees?page=1&per_page=15',
      reply: { employees, pagination },
      result: { employees: [amara], pagination },
    },
    {
      ask: () => directory.searchEmployees('ama', 1, 15),
      path: '/employees/search?q=ama&page=1&page_size=15',
      reply: { employees, pagination },
      result: { employees: [amara], pagination },
    },
    {
      // An empty text leaves `q` out of the address, and the default page 1 and size 10 apply. The
      // reply has no pagination, so the service makes one from its single employee: total_count 1,
      // total_pages 1.
      ask: () => directory.searchEmployees(''),
      path: '/employees/search?page=1&page_size=10',
      reply: { employees }, // all that there are
      result: { employees: [amara], pagination },
    },
  ])('asks for $path', async ({ ask, path, reply, result }) => {
    // The request goes out on subscription, which firstValueFrom does at once. Awaiting it here
    // would hang, as the answer comes only on the next line.
    const found = firstValueFrom(ask());
    answer(path, reply);
    expect(await found).toMatchObject(result);
  });
});
