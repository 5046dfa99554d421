import { Component, Type, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { of } from 'rxjs';
import { SessionService } from '../auth/session.service';
import { UnsentTextsService } from '../text/unsent-texts.service';
import { fetchPagesFirst } from './fetch-pages-first';
import { typedTextGuard } from './typed-text.guard';

@Component({ selector: 'main', template: '' })
class LetterComponent {
  isTyped = true;

  constructor() {
    inject(UnsentTextsService).watch(() => this.isTyped);
  }
}

describe('typedTextGuard', () => {
  let router: Router;
  let unsentTexts: UnsentTextsService;
  let letter: LetterComponent;
  let arrive: (page: Type<unknown>) => void;

  beforeEach(async () => {
    const pages = [
      { path: 'letters/:id', component: LetterComponent },
      { path: 'home', children: [] },
      { path: 'plan', loadComponent: () => new Promise<Type<unknown>>((resolve) => (arrive = resolve)) },
      { path: 'plan/:day', children: [] },
    ];
    const routes = fetchPagesFirst([
      { path: '', canActivate: [typedTextGuard], runGuardsAndResolvers: 'always', children: pages },
    ]);
    TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
    unsentTexts = TestBed.inject(UnsentTextsService);
    unsentTexts.canLeave = (page) => of(!unsentTexts.areThere(page));
    const harness = await RouterTestingHarness.create();
    letter = await harness.navigateByUrl('/letters/1', LetterComponent);
    router = TestBed.inject(Router);
  });

  it.each([
    { to: '/letters/2', end: '/letters/1' },
    { to: '/letters/1?page=2', end: '/letters/1?page=2' },
    { to: '/home', isSessionOver: true, end: '/home' },
  ])(
    'is at $end on the way to $to with a text that the user wants to keep',
    async ({ to, isSessionOver, end }) => {
      if (isSessionOver) TestBed.inject(SessionService).renew();
      await router.navigateByUrl(to);
      expect(router.url).toBe(end);
    },
  );

  it('asks about what was typed while the code of the next page was on its way', async () => {
    letter.isTyped = false;
    const arrival = router.navigateByUrl('/plan');
    await vi.waitFor(() => expect(arrive).toBeDefined());
    letter.isTyped = true;
    arrive(LetterComponent);
    expect([await arrival, router.url]).toEqual([false, '/letters/1']);
  });

  it('opens a page without the code of the one whose address its own begins with', async () => {
    letter.isTyped = false;
    await router.navigateByUrl('/plan/monday');
    expect(router.url).toBe('/plan/monday');
  });

  it('leaves those in peace who have been asked, and asks again when their page has stayed', async () => {
    await unsentTexts.giveUp(() => router.navigateByUrl('/letters/2')); // the same component, with the same text
    expect(router.url).toBe('/letters/2');
    await router.navigateByUrl('/home');
    expect(router.url).toBe('/letters/2');
  });
});
