import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { EMPTY, of } from 'rxjs';
import { GuardedPage, leaveGuard } from './leave.guard';

let canLeave: GuardedPage['canLeave'];

@Component({ template: '' })
class FormComponent implements GuardedPage {
  readonly canLeave = canLeave;
}

beforeEach(() => {
  const routes = [
    { path: 'form', canDeactivate: [leaveGuard], component: FormComponent },
    { path: 'home', children: [] },
  ];
  TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
});

it.each([
  { answer: 'a signal', page: signal(false), end: '/form' },
  { answer: 'a promise', page: () => Promise.resolve(true), end: '/home' },
  { answer: 'an observable', page: () => of(true), end: '/home' },
  { answer: 'a question without an answer', page: () => EMPTY, end: '/form' },
])('ends at $end after $answer', async ({ page, end }) => {
  canLeave = page;
  await RouterTestingHarness.create('/form');
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/home');
  expect(router.url).toBe(end);
});

it('lets everybody go where no page is shown', async () => {
  const router = TestBed.inject(Router);
  await router.navigateByUrl('/form');
  expect(await router.navigateByUrl('/home')).toBe(true);
});
