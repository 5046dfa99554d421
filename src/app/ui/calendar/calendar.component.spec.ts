import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { I18nService, registerLocale } from '@app/core';
import { controlNamed, provideTexts, textOf } from '@app/core/testing';
import { CALENDAR_DATE_SERVICE_TOKEN } from './calendar-date-service.token';
import { CalendarComponent } from './calendar.component';

const date = (text: string) => new Date(`${text}T00:00`);

async function render(inputs: Record<string, unknown> = {}, language = 'en') {
  const reports: [string, Date?][] = [];
  const setSelectedDate = (day: Date) => reports.push(['service', day]);
  TestBed.configureTestingModule({
    providers: [...provideTexts(), { provide: CALENDAR_DATE_SERVICE_TOKEN, useValue: { setSelectedDate } }],
  });
  await registerLocale(language);
  vi.spyOn(TestBed.inject(I18nService), 'getCurrentCulture').mockReturnValue(language);
  const fixture = TestBed.createComponent(CalendarComponent, {
    bindings: [
      ...Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value)),
      outputBinding<Date>('valueChange', (day) => reports.push(['output', day])),
    ],
  });
  const calendar = fixture.componentInstance;
  calendar.registerOnChange((day) => reports.push(['form', day]));
  calendar.registerOnTouched(() => reports.push(['touched']));
  await fixture.whenStable();

  const page = fixture.nativeElement as HTMLElement;
  const find = (selector: string) => [...page.querySelectorAll(selector)].map(textOf);
  const change = async (action: () => void) => {
    action();
    await fixture.whenStable();
  };
  return {
    calendar,
    change,
    reports,
    caption: () => find('orvel-month-header time')[0],
    weekdays: () => find('abbr'),
    days: () => find('[role=option]'),
    marked: (attribute: string) => find(`[role=option][${attribute}]`),
    eventDays: () => find(':has(+ .days__date__container__has__event)'),
    click: (name: string) => change(() => controlNamed(name, page).click()),
    press: (key: string) =>
      change(() =>
        document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true })),
      ),
    swipe: (x: number, y: number) =>
      change(() => {
        const day = page.querySelector('[role=option]')!;
        for (const [type, clientX, clientY] of [
          ['pointerdown', 0, 0],
          ['pointerup', x, y],
        ] as const)
          day.dispatchEvent(new PointerEvent(type, { isPrimary: true, bubbles: true, clientX, clientY }));
      }),
  };
}

describe('CalendarComponent', () => {
  beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-10-14T18:30'), toFake: ['Date'] }));

  it.each([
    { inputs: {}, caption: 'October 2026' },
    { inputs: { min: date('2026-12-24') }, caption: 'December 2026' },
    { inputs: { min: date('2026-12-24'), value: date('2021-01-01') }, caption: 'January 2021' },
    { inputs: { value: new Date('') }, caption: 'October 2026' },
  ])('opens on $caption', async ({ inputs, caption }) => {
    const calendar = await render(inputs);
    expect(calendar.caption()).toBe(caption);
  });

  it.each([
    { inputs: { min: date('2026-10-10') }, closed: 9 },
    { inputs: { min: new Date('2026-10-10T10:00') }, closed: 10 },
    { inputs: { max: date('2026-10-20') }, closed: 11 },
  ])('closes $closed days with $inputs', async ({ inputs, closed }) => {
    const { marked } = await render(inputs);
    expect(marked('aria-disabled=true')).toHaveLength(closed);
  });

  it("names the weekdays in the app's language, whatever the browser speaks", async () => {
    vi.spyOn(navigator, 'language', 'get').mockReturnValue('nb-NO');
    const { weekdays } = await render({}, 'no');
    expect(weekdays()).toEqual(['søn.', 'man.', 'tir.', 'ons.', 'tor.', 'fre.', 'lør.']);
  });

  it('marks the days with events, whatever their time', async () => {
    const { eventDays } = await render({ events: [new Date('2026-10-05T10:30'), date('2026-11-06')] });
    expect(eventDays()).toEqual(['5']);
  });

  it('reports a picked day once, to all who listen', async () => {
    const { click, marked, reports } = await render({ propagateSelectedDate: true, max: date('2026-10-20') });
    await click('Saturday, October 17, 2026');
    await click('Saturday, October 17, 2026');
    await click('Wednesday, October 21, 2026');
    const day = date('2026-10-17');
    expect(reports).toEqual([['output', day], ['service', day], ['form', day], ['touched']]);
    expect(marked('aria-selected=true')).toEqual(['17']);
  });

  it('takes what a form writes and reports nothing back', async () => {
    const { calendar, caption, change, click, marked, reports } = await render();
    await change(() => calendar.writeValue(new Date('2026-11-05T18:30')));
    expect([caption(), marked('aria-selected=true')]).toEqual(['November 2026', ['5']]);

    await change(() => calendar.writeValue('2026-12-05'));
    expect([caption(), marked('aria-selected=true')]).toEqual(['November 2026', []]);

    await change(() => calendar.setDisabledState(true));
    await click('Friday, November 6, 2026');
    expect([reports, marked('aria-selected=true')]).toEqual([[], []]);
  });

  it('steps through the months, whatever can be picked there', async () => {
    const { caption, click, marked } = await render({ max: date('2026-10-20') });
    expect(marked('aria-current=date')).toEqual(['14']);
    await click('Next month');
    expect([caption(), marked('aria-current=date')]).toEqual(['November 2026', []]);
    await click('Previous month');
    await click('Previous month');
    expect(caption()).toBe('September 2026');
  });

  it('folds into one week and moves on with each swipe', async () => {
    const { caption, click, days, marked, swipe } = await render({ mobileMode: true });
    await swipe(-50, 10);
    expect([caption(), marked('aria-current=date')]).toEqual(['November 2026', ['1']]);

    const firstWeek = ['26', '27', '28', '29', '30', '31', '1'];
    await swipe(10, -50);
    expect(days()).toEqual(firstWeek);
    await swipe(50, 0);
    expect([caption(), days()[0]]).toEqual(['October 2026', '19']);
    await swipe(-39, 0);
    await swipe(-50, 0);
    expect([caption(), days()]).toEqual(['November 2026', firstWeek]);

    await swipe(0, 50);
    expect(days()).toHaveLength(30);
    await click('Month');
    expect(days()).toEqual(firstWeek);
  });

  it('starts from the month in its caption, however far that is from today', async () => {
    const { caption, days, swipe } = await render({ mobileMode: true, value: date('2026-08-20') });
    await swipe(0, -50);
    expect(days()[0]).toBe('17');
    await swipe(0, 50);
    await swipe(-50, 0);
    expect(caption()).toBe('September 2026');
  });

  it('is operated by keyboard', async () => {
    const { caption, press, reports } = await render({ value: date('2026-10-31') });
    document.querySelector<HTMLElement>('[role=option][tabindex="0"]')!.focus();
    const visited: string[] = [];
    for (const key of [
      'PageUp',
      'ArrowRight',
      'End',
      'Home',
      'ArrowDown',
      'ArrowLeft',
      'ArrowUp',
      'PageDown',
    ]) {
      await press(key);
      visited.push(`${caption().slice(0, 3)} ${document.activeElement!.textContent.trim()}`);
    }
    expect(visited).toEqual(['Sep 30', 'Oct 1', 'Oct 4', 'Oct 1', 'Oct 8', 'Oct 7', 'Sep 30', 'Oct 30']);
    await press('Enter');
    expect(reports[0]).toEqual(['output', date('2026-10-30')]);
  });
});
