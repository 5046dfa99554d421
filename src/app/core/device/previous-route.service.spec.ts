import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { GOING_BACK, PreviousRouteService } from './previous-route.service';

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
