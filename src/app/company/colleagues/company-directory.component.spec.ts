import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toasts,
  useFeatures,
  writeInto,
} from '@app/core/testing';
import { CompanyDirectoryComponent } from './company-directory.component';
import { CompanyList } from './company-list';

const company = (id: number, name: string) => ({ id, name, employees_count: 4 });
const MARINA = company(2, 'Marina');
const BAR = company(3, 'Bar');
const OWN = company(9, 'Alameda');

const pagination = (next_page: number | null = null) => ({ next_page, total_count: 2 });
const people = (...names: string[]) => ({
  employees: names.map((full_name) => ({ id: full_name.length, full_name })),
  pagination: pagination(),
});

describe('CompanyDirectoryComponent', () => {
  async function open(companyId?: number) {
    TestBed.configureTestingModule({
      providers: [provideRouter([]), provideServer(), provideTexts(), CompanyList],
    });
    useFeatures('engagement');
    const fixture = TestBed.createComponent(CompanyDirectoryComponent);
    const page: HTMLElement = fixture.nativeElement;
    await fixture.whenStable();
    answer('/v1/eng/employees/me?show_chat_token=true', { id: 7, full_name: 'Ana', company_id: companyId });
    /** The names of companies and people, from top to bottom. */
    const shown = () =>
      [...page.querySelectorAll('.name')].filter((name) => !name.closest('[hidden]')).map(textOf);
    const settle = () => fixture.whenStable();
    return { page, shown, settle };
  }

  it('has the own company first, unfolded, and once', async () => {
    const { page, shown, settle } = await open(9);
    answer('/v1/eng/companies?page=1&per_page=3', { companies: [MARINA], pagination: pagination(2) });
    answer('/v1/eng/companies/9', OWN);
    await settle();
    answer('/v1/eng/companies/9/employees?page=1&per_page=15', people('Mei Tanaka'));
    await settle();
    expect(shown()).toEqual(['Alameda', 'Mei Tanaka', 'Marina']);

    controlNamed('See more', page).click();
    answer('/v1/eng/companies?page=2&per_page=3', { companies: [OWN, BAR], pagination: pagination() });
    await settle();
    expect(shown()).toEqual(['Alameda', 'Mei Tanaka', 'Marina', 'Bar']);
    expect(() => controlNamed('See more', page)).toThrow();
  });

  it('finds the own company among the others when it has no record of its own', async () => {
    const { shown, settle } = await open(9);
    refuse('/v1/eng/companies/9');
    answer('/v1/eng/companies?page=1&per_page=3', { companies: [MARINA, OWN], pagination: pagination() });
    await settle();
    answer('/v1/eng/companies/9/employees?page=1&per_page=15', people('Mei Tanaka'));
    await settle();
    expect(shown()).toEqual(['Marina', 'Alameda', 'Mei Tanaka']);
  });

  it('asks for the people of a company once, however often it is folded', async () => {
    const { page, shown, settle } = await open();
    answer('/v1/eng/companies?page=1&per_page=3', { companies: [MARINA], pagination: pagination() });
    await settle();
    const fold = async () => {
      page.querySelector<HTMLElement>('button[aria-expanded]')!.click();
      await settle();
    };
    await fold();
    answer('/v1/eng/companies/2/employees?page=1&per_page=15', people('Mei Tanaka'));
    await settle();
    await fold();
    expect(shown()).toEqual(['Marina']);
    await fold();
    expect(shown()).toEqual(['Marina', 'Mei Tanaka']);
  });

  it('searches for colleagues or for companies, and keeps the list meanwhile', async () => {
    const { page, shown, settle } = await open();
    answer('/v1/eng/companies?page=1&per_page=3', { companies: [MARINA], pagination: pagination() });
    await settle();
    const search = async (name: string, text: string) => {
      vi.useFakeTimers();
      writeInto(controlNamed(name, page), text);
      vi.advanceTimersByTime(700);
      vi.useRealTimers();
      await settle();
    };
    await search('Search by name or job title', 'me');
    expect(shown()).toEqual(['Marina']);
    await search('Search by name or job title', 'mei');
    refuse('/v1/eng/employees/search?q=mei&page=1&page_size=15');
    await settle();
    expect(toasts()).toEqual(['common.error']);
    controlNamed('Try again', page).click();
    answer('/v1/eng/employees/search?q=mei&page=1&page_size=15', people('Mei Tanaka'));
    await settle();
    expect(shown()).toEqual(['Mei Tanaka']);
    expect(page.querySelector('h2')?.textContent).toBe('2 results');

    page.querySelector<HTMLElement>('[role=combobox]')!.click();
    await settle();
    await press('Branches');
    expect(shown()).toEqual(['Marina']);
    await search('Search', 'bar');
    answer('/v1/eng/companies?page=1&q=bar', { companies: [BAR], pagination: pagination() });
    await settle();
    expect(shown()).toEqual(['Bar']);
    expect(page.querySelector('.highlighted-text')?.textContent).toBe('Bar');
  });
});
