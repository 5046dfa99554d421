import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { SettingsService } from '../configuration/settings.service';
import { DESKTOP_MENU } from './menus';

/** Sends the user to the start page when the operator hasn't switched on what the menu has at this address. */
export const featureGuard: CanActivateFn = (_route, { url }) => {
  const { settings = [], products } = inject(SettingsService);
  const places = [...DESKTOP_MENU, ...DESKTOP_MENU.flatMap(({ children = [] }) => children)];
  const featureKeys = places.find(({ link }) => link === url)?.featureKeys;
  if (!featureKeys?.length) return true;

  const isAlwaysOn =
    featureKeys.includes('calendar') || (featureKeys.includes('kivStaff') && products?.kivEnabled);
  const isOn = settings.some(
    ({ enabled, featureKey }) => isAlwaysOn || (enabled && featureKeys.includes(featureKey)),
  );
  return isOn || inject(Router).createUrlTree(['']);
};
