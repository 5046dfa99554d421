/*
 * Checks where a page's scroller stands after navigation. Going back must bring the user to the
 * place they left, while an ordinary navigation to the same address starts at the top. Each test
 * scrolls to 300, goes to another address, returns, and reads the position once the fixture is
 * stable.
 */
import { Location } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { Capacitor } from '@capacitor/core';
import { GOING_BACK } from '@app/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { ViewHeaderComponent } from '@app/ui/components';
import { PageComponent } from './page.component';

@Component({
  imports: [PageComponent, ViewHeaderComponent],
  template: '<orvel-page><orvel-view-header type="secondary" /></orvel-page>',
})
class ScreenComponent {}

/**
 * Both routes show the same component, yet going from the list to an item builds a new page, while
 * going from one id to another keeps the component and its scroller. The two tests rest on this
 * difference.
 */
const provideScreens = () => [
  provideTexts(),
  provideRouter([
    { path: 'news', component: ScreenComponent },
    { path: 'news/:id', component: ScreenComponent },
  ]),
];

it.each([
  { way: 'arrow on a phone', goBack: () => controlNamed('Back').click(), place: 300 },
  { way: 'browser', goBack: () => TestBed.inject(Location).back(), place: 300 },
  { way: 'menu', goBack: () => TestBed.inject(Router).navigateByUrl('/news'), place: 0 },
])('opens at $place when the user returns by the $way', async ({ goBack, place }) => {
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios');
  TestBed.configureTestingModule({ providers: provideScreens() });
  const harness = await RouterTestingHarness.create('/news');
  const router = TestBed.inject(Router);
  // The harness only navigates by itself. Without this listener the router wouldn't hear of
  // `Location.back()`, and the address would never return to `/news`.
  router.setUpLocationChangeListener();
  // Looked up at each use, since every navigation between the two routes replaces the element.
  const scroller = () => harness.routeNativeElement!.querySelector('.body')!;
  scroller().scrollTop = 300;
  await harness.navigateByUrl('/news/7');
  expect(scroller().scrollTop).toBe(0);
  void goBack();
  await vi.waitFor(() => expect(router.url).toBe('/news'));
  await harness.fixture.whenStable();
  expect(scroller().scrollTop).toBe(place);
});

it('opens there also when the page has stayed, and shown another item', async () => {
  TestBed.configureTestingModule({ providers: provideScreens() });
  const harness = await RouterTestingHarness.create('/news/7');
  const scroller = harness.routeNativeElement!.querySelector('.body')!;
  scroller.scrollTop = 300;
  await harness.navigateByUrl('/news/8');
  scroller.scrollTop = 0; // as its items are replaced
  // This navigates forward to an address seen before, so the `info` is what marks it as a return.
  await TestBed.inject(Router).navigateByUrl('/news/7', { info: GOING_BACK });
  await harness.fixture.whenStable();
  expect(scroller.scrollTop).toBe(300);
});
