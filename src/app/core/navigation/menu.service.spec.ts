import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { operatorProducts } from '../configuration/testing/configuration';
import { EnabledMenuItemsPipe } from './enabled-menu-items.pipe';
import { MenuService } from './menu.service';
import { NavigationLink } from './navigation-links';

const names = (items?: NavigationLink[]) => items?.map(({ name }) => name).join(' ');

describe('MenuService', () => {
  const shown = new EnabledMenuItemsPipe();

  async function buildMenus(featureKeys: string[], kivEnabled = false) {
    const menuService = TestBed.inject(MenuService);
    const settings = featureKeys.map((featureKey) => ({ featureKey, enabled: true }));
    const products = operatorProducts({ kivEnabled });
    menuService.buildMenu(settings, products);
    menuService.buildMobileMenu(settings, products);
    menuService.buildMoreMenu(settings, products);
    return {
      desktop: shown.transform(await firstValueFrom(menuService.currentMenuObs), true),
      mobile: shown.transform(await firstValueFrom(menuService.currentMobileMenuObs), true),
      more: shown.transform(await firstValueFrom(menuService.currentMoreMenuObs)),
    };
  }

  // Each row is built on what the one before has left.
  it.each([
    {
      operator: 'with engagement, whose feed replaces the news',
      featureKeys: ['engagement', 'news', 'goals'],
      desktop:
        'menu.home menu.schedule menu.learning menu.career feed.title menu.company menu.knowledge-base menu.whats-new',
      mobile: 'menu.home menu.schedule feed.title',
      more: 'menu.home menu.learning menu.career feed.title menu.company menu.profile common.search',
    },
    {
      operator: 'without engagement, whatever else of it is on',
      featureKeys: ['communications', 'news', 'goals'],
      desktop: 'menu.home menu.schedule menu.career menu.news menu.knowledge-base menu.whats-new',
      mobile: 'menu.home menu.schedule menu.career menu.news',
      more: 'menu.home menu.career menu.news menu.profile',
    },
    {
      operator: 'with nothing but time and attendance',
      featureKeys: [],
      kivEnabled: true,
      desktop:
        'menu.home menu.schedule menu.kiv-staff kiv-staff.shifts-and-absences menu.knowledge-base menu.whats-new',
      mobile: 'menu.home menu.schedule',
      more: 'menu.home menu.profile menu.kiv-staff kiv-staff.shifts-and-absences menu.about',
    },
  ])('shows an operator $operator', async ({ featureKeys, kivEnabled, ...expected }) => {
    const menus = await buildMenus(featureKeys, kivEnabled);
    expect(names(menus.desktop)).toBe(expected.desktop);
    expect(names(menus.mobile)).toBe(expected.mobile);
    expect(names(menus.more)).toBe(`${expected.more} menu.knowledge-base menu.whats-new`);
  });

  it('switches what lies below an entry on and off too', async () => {
    const recommended = async (featureKeys: string[]) => {
      const { desktop, more } = await buildMenus(featureKeys);
      return [desktop, more].map((menu) => names(shown.transform(menu?.[0].children)));
    };
    const all = 'common.dashboard menu.learning.required menu.learning.recommended menu.learning.favourites';
    expect(await recommended(['zuno'])).toEqual([all, all]);
    const few = 'common.dashboard menu.learning.required';
    expect(await recommended([])).toEqual([few, few]);
  });

  it('has no menus for nobody', async () => {
    await buildMenus(['zuno']);
    const menuService = TestBed.inject(MenuService);
    menuService.resetMenu();
    expect(await firstValueFrom(menuService.currentMenuObs)).toEqual([]);
  });
});
