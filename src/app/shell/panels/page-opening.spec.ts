import { TestBed } from '@angular/core/testing';
import { NavigationStart, Router, provideRouter } from '@angular/router';
import { ANSWER_TIMEOUT_MS } from '@app/core';
import { toasts } from '@app/core/testing';
import { watchPageOpening } from './page-opening';

it('stays on the page, and says so, when the code of the next one never comes', async () => {
  const loadChildren = () => new Promise<never>(() => undefined);
  const routes = [
    { path: 'home', children: [] },
    { path: 'news', loadChildren },
  ];
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
  const router = TestBed.inject(Router);
  const isPageOpening = TestBed.runInInjectionContext(watchPageOpening);
  await router.navigateByUrl('/home');
  expect(isPageOpening()).toBe(false);

  vi.useFakeTimers();
  const isOpened = router.navigateByUrl('/news');
  await vi.advanceTimersByTimeAsync(ANSWER_TIMEOUT_MS - 1);
  expect(isPageOpening()).toBe(true);
  await vi.advanceTimersByTimeAsync(1);
  vi.useRealTimers();
  expect(await isOpened).toBe(false);
  expect(isPageOpening()).toBe(false);
  expect(toasts()).toHaveLength(1);
  expect(router.url).toBe('/home');
});

it('waits for no page when whoever hears first of the way there ends it', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: 'news', children: [] }])] });
  const router = TestBed.inject(Router);
  router.events.subscribe((event) => {
    if (event instanceof NavigationStart) router.currentNavigation()!.abort();
  });
  const isPageOpening = TestBed.runInInjectionContext(watchPageOpening);
  await router.navigateByUrl('/news');
  expect(isPageOpening()).toBe(false);
});
