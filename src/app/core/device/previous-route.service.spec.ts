import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { GOING_BACK, PreviousRouteService, isGoingBack } from './previous-route.service';

it('remembers the screen before this one, wherever a redirect led and whatever was cancelled', async () => {
  const routes = [
    { path: 'learning', redirectTo: 'learning/required' },
    { path: 'closed', canActivate: [() => false], children: [] },
    { path: '**', children: [] },
  ];
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
  const previousRoute = TestBed.inject(PreviousRouteService);
  const previousUrls = [previousRoute.getPreviousUrl()];
  for (const address of ['/learning', '/closed', '/profile']) {
    await TestBed.inject(Router).navigateByUrl(address);
    previousUrls.push(previousRoute.getPreviousUrl());
  }
  expect(previousUrls).toEqual(['', '/', '/', '/learning/required']);
});

it('leads back by one page, however often it is asked while that is on its way', async () => {
  let arrive!: (isOpen: boolean) => void;
  const arrival = new Promise<boolean>((resolve) => (arrive = resolve));
  const slowly = {
    runGuardsAndResolvers: 'always' as const,
    canActivate: [() => !isGoingBack(router) || arrival],
  };
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', ...slowly, children: [] }])] });
  vi.spyOn(history, 'length', 'get').mockReturnValue(3);
  const previousRoute = TestBed.inject(PreviousRouteService);
  const router = TestBed.inject(Router);
  router.initialNavigation();
  for (const address of ['/list', '/collection', '/item']) await router.navigateByUrl(address);
  previousRoute.stepBack();
  await vi.waitFor(() => expect(isGoingBack(router)).toBe(true));
  previousRoute.stepBack();
  arrive(true);
  await vi.waitFor(() => expect(router.url).toBe('/collection'));
  await new Promise((resolve) => setTimeout(resolve));
  expect([router.url, router.currentNavigation()]).toEqual(['/collection', null]);
});

it('never leads back to a page that the user went back from', async () => {
  TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', children: [] }])] });
  const previousRoute = TestBed.inject(PreviousRouteService);
  const router = TestBed.inject(Router);
  for (const address of ['/list', '/collection', '/item']) await router.navigateByUrl(address);
  await router.navigateByUrl('/collection', { info: GOING_BACK });
  expect(previousRoute.getPreviousUrl()).toBe('/list');
  await router.navigateByUrl('/home', { info: GOING_BACK }); // where its route says that the way back leads
  expect(previousRoute.getPreviousUrl()).toBe('/list');
});
