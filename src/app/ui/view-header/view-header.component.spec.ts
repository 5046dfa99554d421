import { Location } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { Capacitor } from '@capacitor/core';
import { controlNamed, provideTexts } from '@app/core/testing';
import { ViewHeaderComponent } from './view-header.component';

@Component({
  imports: [ViewHeaderComponent],
  template: `
    <orvel-view-header
      type="secondary"
      title="menu.news"
      [useEmitter]="isAsked"
      (onBackEmitter)="asked = true"
    />
  `,
})
class PageComponent {
  isAsked = false;
  asked = false;
}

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
  ])('goes back to $leadsTo on $platform with $backTo', async ({ platform, backTo, leadsTo }) => {
    const { fixture } = await openPages(platform, backTo, '/home', '/news', '/details');
    controlNamed('Back', fixture.nativeElement).click();
    await vi.waitFor(() => expect(TestBed.inject(Location).path()).toBe(leadsTo));
  });

  it('leads to the start page from the first page that a phone has opened', async () => {
    const { fixture } = await openPages('android', undefined, '/details');
    controlNamed('Back', fixture.nativeElement).click();
    await vi.waitFor(() => expect(TestBed.inject(Location).path()).toBe(''));
  });
});
