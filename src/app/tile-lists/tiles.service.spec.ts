import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { I18nService, ProductsConfiguration, SessionService, SettingsService } from '@app/core';
import { operatorProducts, provideServer, provideTexts, useFeatures, useSettings } from '@app/core/testing';
import { Tile } from '@app/tiles';
import { Observable } from 'rxjs';
import { TilesService } from './tiles.service';

const REQUIRED = '/v4/lxp/required';
const SURVEYS = '/v1/eng/push_surveys?page=1&per_page=100';
const DAILY_CHECKS = '/OrvelPavo/overview-details';
const PROCEDURES = '/OrvelPavo/procedure-updates';
const STATUS = '/v5/api/TimeAttendance/EmployeeStatusWithoutUnit';
const NEXT_SHIFT = '/v5/api/ShiftStaff/NextShift';
const PROPOSALS = '/v5/api/ShiftProposalEmployee/ShiftProposalByEmployeeId';

const SURVEY_FEATURES = ['engagement', 'surveys'];

const item = (reply: object) => ({ id: 1, title: 'Wine', resource_type: 'module', status: 'Read', ...reply });
const survey = (endDate: string) => ({ id: 2, name: 'Survey', end_date: endDate });
const titles = (tiles: Tile[]) => tiles.map(({ title }) => title);

describe('TilesService', () => {
  useSettings({ kivApiEndpoint: '/kiv', visitComplianceUrl: 'https://compliance.test' });

  beforeEach(() => {
    vi.setSystemTime(new Date(2024, 4, 2, 10));
    TestBed.configureTestingModule({
      providers: [provideServer(), provideTexts()],
    });
  });

  afterEach(() => TestBed.inject(HttpTestingController).verify({ ignoreCancelled: true }));

  function switchOn(features: string[], products: Partial<ProductsConfiguration> = {}): void {
    useFeatures(...features);
    TestBed.inject(SettingsService).setProducts(operatorProducts(products), false);
  }

  /** What the stream sends, up to its end or failure. */
  function follow<Value>(start: (tiles: TilesService) => Observable<Value>): (Value | 'end' | 'failure')[] {
    const events: (Value | 'end' | 'failure')[] = [];
    start(TestBed.inject(TilesService)).subscribe({
      next: (value) => events.push(value),
      complete: () => events.push('end'),
      error: () => events.push('failure'),
    });
    return events;
  }

  /** Answers the one request for a path. Without a body it fails. */
  function answer(path: string, body?: object): void {
    const request = TestBed.inject(HttpTestingController).expectOne(
      ({ urlWithParams }) => urlWithParams.endsWith(path),
      path,
    );
    if (body) request.flush(body);
    else request.error(new ProgressEvent('error'));
  }

  describe('with everything on', () => {
    const answers: Record<string, object> = {
      [PROPOSALS]: ['2024-05-07', '2024-05-06'].map((day) => ({
        ShiftStartDate: `${day}T08:00:00`,
        ShiftEndDate: `${day}T16:00:00`,
        ExpirationDate: `${day}T00:00:00`,
        ExpirationDateUTC: `${day}T00:00:00`,
        StateProposal: 2,
        StateProposalEmployee: 2,
      })),
      [SURVEYS]: { push_surveys: [survey('2024-05-03')] },
      [REQUIRED]: [item({ title: 'Some day' }), item({ title: 'Wine', due_date: '2024-05-05' })],
      [NEXT_SHIFT]: { BusinessDate: '2024-05-04', Shifts: [{ StartDate: '2024-05-04T08:00:00' }] },
      [STATUS]: { AvailableActionsList: [3], AttendanceControl: [{ EntryDate: '2024-05-02T08:00:00' }] },
      [PROCEDURES]: { ProcedureUpdates: [{ LocationId: 1, LocationName: 'Bar', LocalDashboardRoute: '/1' }] },
      [DAILY_CHECKS]: { DailyScheduleRoute: '/today', CompliancePercent: 60 },
    };

    beforeEach(() => switchOn(['zuno', ...SURVEY_FEATURES], { complianceEnabled: true, kivEnabled: true }));

    it('sends the required list anew whenever a service has answered', () => {
      const events = follow((tiles) => tiles.getRequired());
      for (const [path, body] of Object.entries(answers)) answer(path, body);
      const lists = events.slice(0, -1).map((tiles) => titles(tiles as Tile[]));
      expect(lists).toEqual([
        ['Shift Proposal'],
        ['Survey', 'Shift Proposal'],
        ['Survey', 'Wine', 'Shift Proposal', 'Some day'],
        ["Today's clock-in", 'Survey', 'Next shift', 'Wine', 'Shift Proposal', 'Some day'],
        [
          "Today's tasks",
          'Procedures',
          "Today's clock-in",
          'Survey',
          'Next shift',
          'Wine',
          'Shift Proposal',
          'Some day',
        ],
      ]);
      expect(events.at(-1)).toBe('end');
    });

    it.each(Object.keys(answers))('misses only the tiles of %s when that fails', (failing) => {
      const events = follow((tiles) => tiles.getRequired());
      for (const [path, body] of Object.entries(answers)) answer(path, path === failing ? undefined : body);
      expect(events.at(-1)).toBe('failure'); // which the page tells, after all that has come
      expect(events.at(-2)).toHaveLength(failing === REQUIRED ? 6 : 7);
    });
  });

  it('has nothing required, and asks for nothing, when everything is off', () => {
    switchOn([]);
    expect(follow((tiles) => tiles.getRequired())).toEqual([[], 'end']);
  });

  it.each([
    { reply: { resource_type: 'knowledge_check', status: '' }, title: 'Wine' },
    { reply: { status: '' }, title: undefined },
    { reply: { resource_type: 'appraisal' }, title: undefined },
    { reply: { resource_type: 'appraisal', due_date: '2024-05-09' }, title: 'Wine' },
    { reply: { resource_type: 'compliance_sop' }, title: undefined },
    { reply: { title: 'Wine \ud83c' }, title: undefined },
    { reply: { resource_type: 'training_session_booking', status: 'invited' }, title: 'Confirma: Wine' },
    { reply: { resource_type: 'training_session_booking', status: 'Invitado' }, title: 'Confirma: Wine' },
    { reply: { resource_type: 'training_session_booking', status: 'Confirmed' }, title: 'Wine' },
    { reply: { resource_type: 'training_session', status: 'Invited' }, title: 'Wine' },
  ])('lists as required, of $reply: $title', ({ reply, title }) => {
    vi.spyOn(console, 'error').mockReturnValue();
    switchOn(['zuno']);
    TestBed.inject(I18nService).overwriteTranslation('common.rsvp-required', 'Confirma');
    TestBed.inject(I18nService).overwriteTranslation('training-session.status-invited', 'Invitado');
    const events = follow((tiles) => tiles.getRequired());
    answer(REQUIRED, [item(reply), item({ title: 'Bar' })]);
    expect(titles(events[0] as Tile[])).toEqual(title ? [title, 'Bar'] : ['Bar']);
  });

  it.each([
    { features: ['zuno', ...SURVEY_FEATURES], overview: { total: 11, completedItems: 4 } },
    { features: ['zuno', 'surveys'], overview: { total: 10, completedItems: 4 } },
    { features: SURVEY_FEATURES, overview: { total: 1, completedItems: 0 } },
    { features: [], overview: { total: 0, completedItems: 0 } },
  ])('counts what is required with $features: $overview', ({ features, overview }) => {
    switchOn(features);
    const events = follow((tiles) => tiles.getRequiredOverview());
    if (features.includes('zuno')) answer('/v2/lxp/required-overview', { total: 10, completed_items: 4 });
    if (features.includes('engagement')) answer(SURVEYS, { push_surveys: [survey('2024-05-03')] });
    expect(events).toEqual([overview, 'end']);
  });

  it('asks once for the surveys of the required list and its overview, and again for the next', () => {
    switchOn(SURVEY_FEATURES);
    for (let count = 0; count < 2; count++) {
      const list = follow((tiles) => tiles.getRequired());
      const overview = follow((tiles) => tiles.getRequiredOverview());
      answer(SURVEYS, { push_surveys: [survey('2024-05-03')] });
      expect([list, overview]).toEqual([
        [expect.any(Array), 'end'],
        [expect.any(Object), 'end'],
      ]);
    }
  });

  it('calls nothing complete that the end of a session has cut short', () => {
    switchOn(SURVEY_FEATURES);
    const list = follow((tiles) => tiles.getRequired());
    const overview = follow((tiles) => tiles.getRequiredOverview());
    TestBed.inject(SessionService).renew();
    expect([list.at(-1), overview.at(-1)]).toEqual(['failure', 'failure']);
  });

  it('asks for as many required items as it is told', () => {
    switchOn(['zuno']);
    follow((tiles) => tiles.getRequired(12));
    answer(`${REQUIRED}?page_size=12`, []);
  });

  it('recommends what is not complete, earliest due first', () => {
    switchOn(['zuno']);
    TestBed.inject(I18nService).overwriteTranslation('common.complete', 'Completado');
    const events = follow((tiles) => tiles.getRecommended());
    answer('/v4/lxp/recommended', [
      item({ title: 'Some day' }),
      item({ title: 'Later', due_date: '2024-05-05' }),
      item({ title: 'Soon', due_date: '2024-05-03' }),
      item({ status: 'Complete' }),
      item({ status: 'completado' }),
    ]);
    expect(titles(events[0] as Tile[])).toEqual(['Soon', 'Later', 'Some day']);
  });

  it('schedules what is due', () => {
    switchOn(['zuno']);
    const events = follow((tiles) => tiles.getSchedule());
    answer('/v1/lxp/schedule', [
      item({ resource_type: 'training_session_booking', status: 'Invited', due_date: '2024-05-05' }),
      item({ title: 'Bar', due_date: '2024-05-03' }),
      item({ title: 'Some day' }),
    ]);
    expect(titles(events[0] as Tile[])).toEqual(['RSVP required: Wine', 'Bar']);
  });

  it('lists the training sessions', () => {
    switchOn(['zuno']);
    const events = follow((tiles) => tiles.getTrainingSessions());
    answer('/v2/lxp/training-session', [{ id: 3, title: 'Cocktails', start_date: '2024-05-04T10:00:00' }]);
    expect(events[0]).toMatchObject([{ title: 'Cocktails', type: 'training-session', status: '' }]);
  });

  it('lists all completed learning', () => {
    switchOn(['zuno']);
    const events = follow((tiles) => tiles.getCompletedLearning());
    answer('/v2/lxp/completed-learning', [
      item({}),
      { learning_item_id: 5, title: 'Tea', resource_type: 'optional_learning' },
    ]);
    expect(events[0]).toMatchObject([{ id: 1 }, { id: 5, isBitesizeLearning: false }]);
  });

  it('lists the newest news first, and those without a date last', () => {
    const events = follow((tiles) => tiles.getNews());
    const news = [null, '2024-05-01T08:00:00', '2024-05-02T08:00:00', null, '2024-05-01T08:00:00'];
    const results = news.map((published_date, id) => item({ id, resource_type: 'news', published_date }));
    answer('/v1/lxp/news', { results });
    expect((events[0] as Tile[]).map(({ id }) => id)).toEqual([2, 1, 4, 0, 3]);
  });

  it.each([
    { list: 'getSchedule', path: '/v1/lxp/schedule' },
    { list: 'getNews', path: '/v1/lxp/news' },
    { list: 'getRequiredOverview', path: '/v2/lxp/required-overview' },
    { list: 'getRecommended', path: '/v4/lxp/recommended' },
    { list: 'getCompletedLearning', path: '/v2/lxp/completed-learning' },
  ] as const)('never takes a failure of $path for an empty list', ({ list, path }) => {
    switchOn(['zuno']);
    const heard = follow<unknown>((tiles) => tiles[list]());
    answer(path);
    expect(heard).toEqual(['failure']);
  });

  describe('of time and attendance', () => {
    const SHIFTS = '/v5/api/ShiftStaff/Shifts';
    const USER = '/v5/api/StaffInfo/UserData';
    const ABSENCES = '/v5/api/AbsenteeismIncidences/Absenteeisms';
    const PERIODS = '/v5/api/HolidaysStaff/HolidaysPeriods';
    const CONFIRMATIONS = '/v5/api/HolidaysStaff/ConfirmationData';

    const absence = { StartDate: '2024-05-06T00:00:00', EndDate: '2024-05-07T00:00:00', AbsenceType: 'Exam' };
    const period = (year: number, current: boolean) => ({
      StartPeriod: `${year}-01-01T00:00:00`,
      EndPeriod: `${year}-12-31T00:00:00`,
      Current: current,
    });

    it('shows shifts and absences in the calendar, day by day', async () => {
      switchOn(['kivStaff']);
      const shifts = follow((tiles) => tiles.getKivShifts());
      answer(SHIFTS, [{ BusinessDate: '2024-05-03', Shifts: [{ StartDate: '2024-05-03T08:00:00' }] }]);
      const absences = follow((tiles) => tiles.getKivAbsences());
      answer(USER, { Id: 8, UnitId: 3 });
      answer(ABSENCES, [absence, { ...absence, EndDate: absence.StartDate }]);
      await vi.waitUntil(() => shifts.includes('end') && absences.includes('end'));
      expect(shifts[0]).toMatchObject([{ type: 'assigned-shift', time: '08:00' }]);
      expect(absences[0]).toMatchObject([{ date: '06/05' }, { date: '07/05' }, { date: '06/05' }]);
    });

    it('fails without an answer about shifts, and knows of no absences of somebody without a record', async () => {
      switchOn(['kivStaff']);
      const shifts = follow((tiles) => tiles.getKivShifts());
      answer(SHIFTS);
      const absences = follow((tiles) => tiles.getKivAbsences());
      answer(USER);
      await vi.waitUntil(() => absences.includes('end'));
      expect([shifts, absences]).toEqual([['failure'], [[], 'end']]);
    });

    it('asks for the answers to requests for holidays of the current period', () => {
      switchOn(['kivStaff']);
      const events = follow((tiles) => tiles.getKivHolidaysConfirmation());
      answer(PERIODS, { ActivePeriodId: 6, UnitId: 3, Periods: [period(2023, false), period(2024, true)] });
      const request = TestBed.inject(HttpTestingController).expectOne(`/kiv${CONFIRMATIONS}`);
      expect(request.request.body).toMatchObject({
        ActivePeriodId: 6,
        UnitId: 3,
        StartPeriod: new Date('2024-01-01'),
      });
      request.flush([{ Id: 4 }]);
      expect(events).toMatchObject([{ preferences: [{ id: 4 }] }, 'end']);
    });

    it('knows of no answers without a current period', () => {
      switchOn(['kivStaff']);
      const events = follow((tiles) => tiles.getKivHolidaysConfirmation());
      answer(PERIODS, { ActivePeriodId: 6, UnitId: 3, Periods: [period(2023, false)] });
      expect(events).toEqual([null, 'end']);
    });
  });
});
