import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { PreviousRouteService } from './previous-route.service';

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
