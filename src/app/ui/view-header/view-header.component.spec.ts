import { Location } from '@angular/common';
import { Component, inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { Capacitor } from '@capacitor/core';
import { controlNamed, provideTexts, tap } from '@app/core/testing';
import { ViewHeaderComponent } from './view-header.component';

@Component({
  imports: [ViewHeaderComponent],
  template: '<orvel-view-header type="secondary" title="menu.news" />',
})
class PageComponent {}

describe('ViewHeaderComponent', () => {
  async function openPages(platform: string, backTo: unknown, ...addresses: string[]) {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform);
    TestBed.configureTestingModule({
      providers: [
        provideTexts(),
        provideRouter([
          { path: 'home', children: [] },
          { path: 'news', component: PageComponent },
          { path: 'details', component: PageComponent, data: { backTo } },
        ]),
      ],
    });
    const harness = await RouterTestingHarness.create();
    for (const address of addresses) await harness.navigateByUrl(address);
    return harness;
  }

  it.each([
    { platform: 'web', backTo: '/home', leadsTo: '/news' },
    { platform: 'ios', backTo: ' /home ', leadsTo: '/home' },
    { platform: 'ios', backTo: '//elsewhere.test', leadsTo: '/news' },
    { platform: 'ios', backTo: undefined, leadsTo: '/news' },
  ])(
    'goes back to $leadsTo on $platform with $backTo, also by two quick taps',
    async ({ platform, backTo, leadsTo }) => {
      vi.spyOn(history, 'length', 'get').mockReturnValue(3);
      const { fixture } = await openPages(platform, backTo, '/home', '/news', '/details');
      for (let taps = 0; taps < 2; taps++) tap(controlNamed('Back', fixture.nativeElement));
      await vi.waitFor(() => expect(TestBed.inject(Location).path()).toBe(leadsTo));
    },
  );

  it.each(['android', 'web'])('leads to the start page from the first page on %s', async (platform) => {
    const { fixture } = await openPages(platform, undefined, '/details');
    controlNamed('Back', fixture.nativeElement).click();
    await vi.waitFor(() => expect(TestBed.inject(Location).path()).toBe(''));
  });

  it('asks a screen that decides itself where "back" leads', async () => {
    await openPages('android', undefined, '/home', '/news');
    const backs: string[] = [];
    const fixture = TestBed.createComponent(ViewHeaderComponent, {
      bindings: [
        inputBinding('type', () => 'secondary'),
        inputBinding('useEmitter', () => true),
        outputBinding('onBackEmitter', () => backs.push('once')),
      ],
    });
    await fixture.whenStable();
    controlNamed('Back', fixture.nativeElement).click();
    await fixture.whenStable();
    expect(backs).toEqual(['once']);
    expect(TestBed.inject(Location).path()).toBe('/news');
  });
});
