import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RouteReuseStrategy, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { SessionService } from '@app/core';
import { SessionRouteReuse } from './session-route-reuse';

@Component({ template: '' })
class PageComponent {}

it('keeps a page while its parameters change, but not into another session', async () => {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '', children: [{ path: 'feed/:id', component: PageComponent }] }]),
      { provide: RouteReuseStrategy, useExisting: SessionRouteReuse },
    ],
  });
  const harness = await RouterTestingHarness.create();
  const page = await harness.navigateByUrl('/feed/1');
  expect(await harness.navigateByUrl('/feed/2')).toBe(page);
  TestBed.inject(SessionService).renew();
  expect(await harness.navigateByUrl('/feed/3')).not.toBe(page);
});
