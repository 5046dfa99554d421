import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { of } from 'rxjs';
import { SessionService } from '../auth/session.service';
import { UnsentTextsService } from '../text/unsent-texts.service';
import { typedTextGuard } from './typed-text.guard';

@Component({ selector: 'main', template: '' })
class LetterComponent {
  constructor() {
    inject(UnsentTextsService).watch(() => true);
  }
}

it.each([
  { to: '/letters/2', end: '/letters/1' },
  { to: '/letters/1?page=2', end: '/letters/1?page=2' },
  { to: '/home', isSessionOver: true, end: '/home' },
])(
  'is at $end on the way to $to with a text that the user wants to keep',
  async ({ to, isSessionOver, end }) => {
    const pages = [
      { path: 'letters/:id', component: LetterComponent },
      { path: 'home', children: [] },
    ];
    const routes = [
      { path: '', canActivate: [typedTextGuard], runGuardsAndResolvers: 'always' as const, children: pages },
    ];
    TestBed.configureTestingModule({ providers: [provideRouter(routes)] });
    const unsentTexts = TestBed.inject(UnsentTextsService);
    unsentTexts.canLeave = (page) => of(!unsentTexts.areThere(page));
    await RouterTestingHarness.create('/letters/1');
    if (isSessionOver) TestBed.inject(SessionService).renew();
    const router = TestBed.inject(Router);
    await router.navigateByUrl(to);
    expect(router.url).toBe(end);
  },
);
