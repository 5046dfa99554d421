import { DeferBlockBehavior, TestBed } from '@angular/core/testing';
import { Router, provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { PlatformService } from '@app/core';
import { answer, press, provideServer, provideTexts, refuse, textOf, useFeatures } from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { careerRoutes } from '../career.routes';
import { JobRoleReply } from './job-role.mapper';

const ROLE = '/v1/lxp/job-roles/7';
const RECOMMENDED = '/v1/lxp/recommended-by-tags/7';

const roleReply = (details: Partial<JobRoleReply> = {}): JobRoleReply => ({
  id: 7,
  name: 'Head waiter, terrace',
  title: 'Head waiter',
  learner_overall_score: 0,
  has_vacancy: false,
  ...details,
});

describe('The page of a job role', () => {
  async function open(features = ['zuno', 'competences'], state = {}) {
    TestBed.configureTestingModule({
      deferBlockBehavior: DeferBlockBehavior.Manual, // the test page can't draw the chart
      providers: [
        provideRouter([{ path: 'career', children: careerRoutes }], withComponentInputBinding()),
        provideServer(),
        provideTexts(),
        { provide: TILE_CARDS_LOADER, useValue: async () => ({}) },
      ],
    });
    useFeatures(...features);
    const harness = await RouterTestingHarness.create();
    await TestBed.inject(Router).navigateByUrl('/career/job-roles/7/Head%20waiter', { state });
    await harness.fixture.whenStable();
    return async (selector: string) => {
      await harness.fixture.whenStable();
      return [...harness.routeNativeElement!.querySelectorAll(selector)].map(textOf);
    };
  }

  it.each([
    { vacancy: { has_vacancy: true, vacancy_url: 'https://jobs.example/7' }, shown: ['Apply here'] },
    { vacancy: { has_vacancy: true, vacancy_url: '' }, shown: ['Position available'] },
    { vacancy: { has_vacancy: false, vacancy_url: 'https://jobs.example/7' }, shown: [] },
  ])('says of $vacancy $shown', async ({ vacancy, shown }) => {
    const texts = await open();
    answer(ROLE, roleReply(vacancy));
    expect(await texts('[role=link], .available')).toEqual(shown);
  });

  it.each([
    { score: 50, stars: '3/5' },
    { score: 49, stars: '2/5' },
  ])('compares the user by $stars stars for $score, and in figures', async ({ score, stars }) => {
    const texts = await open(['zuno']);
    answer(
      ROLE,
      roleReply({
        learner_overall_score: score,
        competences: [
          { name: 'Wine', rating: 0.456 },
          { name: 'Till', rating: 1 },
        ],
      }),
    );
    expect(await texts('dt, dd')).toEqual(['Wine', '46%', 'Till', '100%']);
    expect(document.querySelector('orvel-progress-stars')!.ariaLabel).toBe(stars);
    expect(document.querySelectorAll('.orvel-icon-star-fill')).toHaveLength(parseInt(stars));
  });

  it.each([
    { count: 0, parts: ['Head waiter, terrace'], tiles: 0 },
    { count: 7, parts: ['Head waiter, terrace', 'Recommended resources'], tiles: 7 },
    { count: 8, parts: ['Head waiter, terrace', 'Recommended resources'], tiles: 7, seeAll: ['See all'] },
  ])('recommends $tiles of $count', async ({ count, parts, tiles, seeAll = [] }) => {
    const texts = await open();
    answer(ROLE, roleReply());
    await texts('h2');
    answer(
      RECOMMENDED,
      Array.from({ length: count }, (_, id) => ({ id, resource_type: 'additional_learning', title: 'Wine' })),
    );
    expect(await texts('h2')).toEqual(parts);
    expect(await texts('orvel-tile-wrapper')).toHaveLength(tiles);
    expect(await texts('orvel-tile-view-all')).toEqual(seeAll);
  });

  it('offers another try for the role, and for what it recommends', async () => {
    const texts = await open();
    refuse(ROLE);
    expect(await texts('h1, h2')).toEqual(['An error has occurred']);
    await press('Try again');
    answer(ROLE, roleReply());
    await texts('h1');
    refuse(RECOMMENDED);
    expect(await texts('h1, h2')).toEqual([
      'Head waiter',
      'Head waiter, terrace',
      'Recommended resources',
      'An error has occurred',
    ]);
    await press('Try again');
    answer(RECOMMENDED, []);
    expect(await texts('h1, h2')).toEqual(['Head waiter', 'Head waiter, terrace']);
  });

  it('leads back to its map on a phone, which has no history of its own', async () => {
    await open([], { careerSelected: 2 });
    vi.spyOn(TestBed.inject(PlatformService), 'getPlatform').mockResolvedValue('ios');
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    await press('Back');
    await vi.waitFor(() =>
      expect(navigate).toHaveBeenCalledWith(
        '/career/career-mapping',
        expect.objectContaining({ state: { careerSelected: 2 } }),
      ),
    );
  });
});
