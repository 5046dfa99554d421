import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import { BreadcrumbService } from './breadcrumb.service';
import { NavigationLinks } from './navigation-links';

const { Home, News, Learning } = NavigationLinks;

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
              { path: ':id', children: [] },
            ],
          },
        ]),
      ],
    });
    await TestBed.inject(Router).navigateByUrl(address);
    const service = TestBed.inject(BreadcrumbService);
    const trail = async () => (await firstValueFrom(service.breadcrumbs$)).map(({ name }) => name);
    return { service, trail };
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

  it("keeps a page's own title until the next navigation", async () => {
    const { service, trail } = await openPage('/news/7');
    service.appendBreadCrumb({ name: 'The autumn menu' });
    expect(await trail()).toEqual(['menu.home', 'menu.news', 'The autumn menu']);
    await TestBed.inject(Router).navigateByUrl('/news/7?page=2');
    expect(await trail()).toEqual(['menu.home', 'menu.news']);
  });
});
