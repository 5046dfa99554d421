import { TestBed } from '@angular/core/testing';
import { Router, provideRouter, withNavigationErrorHandler } from '@angular/router';
import { NotificationService } from '@app/core';
import { handleNavigationError } from './navigation-error-handler';

it('tells of a page that could not be fetched, but not of an address without one', async () => {
  const loadChildren = () => Promise.reject(new TypeError('Failed to fetch'));
  const routes = [
    { path: 'home', children: [] },
    { path: 'news', loadChildren },
  ];
  TestBed.configureTestingModule({
    providers: [provideRouter(routes, withNavigationErrorHandler(handleNavigationError))],
  });
  const router = TestBed.inject(Router);
  const { notifier } = TestBed.inject(NotificationService);
  await router.navigateByUrl('/home');
  await expect(router.navigateByUrl('/nowhere')).rejects.toThrow();
  expect(notifier.notifications).toEqual([]);
  await expect(router.navigateByUrl('/news')).rejects.toThrow();
  expect(notifier.notifications).toEqual([{ type: 'error', message: 'common.error' }]);
  expect(router.url).toBe('/home');
});
