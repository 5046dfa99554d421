import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { FeatureSetting, ProductsConfiguration } from '../configuration/configuration.models';
import { DESKTOP_MENU, MOBILE_MENU, MORE_MENU } from './menus';
import { NavigationLink, NavigationLinks } from './navigation-links';

/**
 * The menus, with what the operator has switched on.
 * Each stream yields the same list every time, changed in place: `toSignal` needs `equal: () => false` to notice.
 */
@Injectable({ providedIn: 'root' })
export class MenuService {
  private readonly currentMenu = new BehaviorSubject<NavigationLink[]>([]);
  private readonly currentMobileMenu = new BehaviorSubject<NavigationLink[]>([]);
  private readonly currentMoreMenu = new BehaviorSubject<NavigationLink[]>([]);

  readonly currentMenuObs = this.currentMenu.asObservable();
  readonly currentMobileMenuObs = this.currentMobileMenu.asObservable();
  readonly currentMoreMenuObs = this.currentMoreMenu.asObservable();

  buildMenu(settings: readonly FeatureSetting[], products: ProductsConfiguration): void {
    for (const item of DESKTOP_MENU) this.checkMenuItemEnabled(item, settings, products);
    this.currentMenu.next(DESKTOP_MENU);
  }

  buildMobileMenu(settings: readonly FeatureSetting[], products: ProductsConfiguration): void {
    for (const item of MOBILE_MENU) this.checkMenuItemEnabled(item, settings, products, true);
    this.currentMobileMenu.next(MOBILE_MENU);
  }

  buildMoreMenu(settings: readonly FeatureSetting[], products: ProductsConfiguration): void {
    for (const item of MORE_MENU) this.checkMenuItemEnabled(item, settings, products, false, true);
    this.currentMoreMenu.next(MORE_MENU);
  }

  resetMenu(): void {
    this.currentMenu.next([]);
    this.currentMobileMenu.next([]);
    this.currentMoreMenu.next([]);
  }

  checkMenuItemEnabled(
    item: NavigationLink,
    settings: readonly FeatureSetting[],
    products: ProductsConfiguration,
    isMobileMenu = false,
    isMoreMenu = false,
  ): void {
    const engagement = settings.find(({ featureKey }) => featureKey === 'engagement');
    const hasEngagement = engagement?.enabled ?? false;
    const { children = [], featureKeys, link } = item;

    if (featureKeys?.length) {
      item.enabled = settings.some(({ enabled, featureKey }) => enabled && featureKeys.includes(featureKey));
    }
    for (const child of children) this.checkMenuItemEnabled(child, settings, products);
    this.checkEngagementEnabled(item, hasEngagement);

    if (link === NavigationLinks.KivStaff.link || link === NavigationLinks.KivShiftsAndAbsences.link) {
      item.enabled = products.kivEnabled;
    }
    if (link === NavigationLinks.About.link) item.enabled = isMoreMenu && products.kivEnabled;
    // With engagement the bottom bar needs the room.
    if (isMobileMenu && hasEngagement && link === NavigationLinks.CareerRequired.link) item.enabled = false;
  }

  /** The feed takes the place of the news. */
  checkEngagementEnabled(item: NavigationLink, hasEngagement: boolean): void {
    if (this.isEngagementMenuItem(item)) item.enabled = hasEngagement;
    if (hasEngagement && item.link === NavigationLinks.News.link) item.enabled = false;
  }

  isEngagementMenuItem({ link }: NavigationLink): boolean {
    const { Company, Feed, Search } = NavigationLinks;
    return link === Feed.link || link === Company.link || link === Search.link;
  }
}
