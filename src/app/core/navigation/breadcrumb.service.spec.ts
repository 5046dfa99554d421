import { Component, inject, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { firstValueFrom } from 'rxjs';
import { BreadcrumbService } from './breadcrumb.service';
import { NavigationLinks } from './navigation-links';

const { Home, News, Learning } = NavigationLinks;

@Component({ template: '' })
class DetailsComponent {
  readonly post = signal<{ title: string } | undefined>(undefined);

  constructor() {
    inject(BreadcrumbService).followTitle(() => this.post()?.title);
  }
}

describe('BreadcrumbService', () => {
  async function openPage(address: string) {
    TestBed.configureTestingModule({
      providers: [
        provideRouter([
          { path: 'search', children: [] },
          { path: 'company', data: { breadcrumbs: [] }, children: [] },
          {
            path: 'news',
            data: { breadcrumbs: [Home, News] },
            children: [
              { path: '', pathMatch: 'full', data: { breadcrumbs: [Learning] }, children: [] },
              { path: 'learning', data: { breadcrumbs: [Learning] }, children: [] },
              { path: 'details', component: DetailsComponent },
              { path: ':id', children: [] },
            ],
          },
        ]),
      ],
    });
    const harness = await RouterTestingHarness.create(address);
    const { breadcrumbs$ } = TestBed.inject(BreadcrumbService);
    const trail = async () => (await firstValueFrom(breadcrumbs$)).map(({ name }) => name);
    return { harness, trail };
  }

  it.each([
    { address: '/search', names: ['menu.home'] },
    { address: '/company', names: [] },
    { address: '/news', names: ['menu.home', 'menu.news'] },
    { address: '/news/7', names: ['menu.home', 'menu.news'] },
    { address: '/news/learning', names: ['menu.learning'] },
  ])('leads to $address by $names', async ({ address, names }) => {
    const { trail } = await openPage(address);
    expect(await trail()).toEqual(names);
  });

  it("ends once with a page's own title, until the next navigation", async () => {
    const { harness, trail } = await openPage('/news/details');
    const { post } = harness.routeDebugElement!.componentInstance as DetailsComponent;
    for (const title of ['The autumn menu', 'The autumn menu']) {
      post.set({ title }); // loaded, and loaded again
      await harness.fixture.whenStable();
    }
    expect(await trail()).toEqual(['menu.home', 'menu.news', 'The autumn menu']);
    await harness.navigateByUrl('/news/details?page=2');
    expect(await trail()).toEqual(['menu.home', 'menu.news']);
  });
});
