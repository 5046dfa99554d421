import { inject } from '@angular/core';
import { CanActivateFn, Router } from '@angular/router';
import { SettingsService } from '../configuration/settings.service';
import { DESKTOP_MENU } from './menus';

/** Sends the user to the start page when the operator hasn't switched on what the menu has at this address. */
export const featureGuard: CanActivateFn = async (_route, { url }) => {
  const settingsService = inject(SettingsService);
  const startPage = inject(Router).createUrlTree(['']);

  const places = [...DESKTOP_MENU, ...DESKTOP_MENU.flatMap(({ children = [] }) => children)];
  const featureKeys = places.find(({ link }) => link === url)?.featureKeys;
  if (!featureKeys?.length) return true;

  const settings =
    settingsService.settings ?? (await settingsService.getStorageSettingsConfiguration()) ?? [];
  const products = settingsService.products ?? (await settingsService.getStorageProductsConfigurations());
  const isAlwaysOn =
    featureKeys.includes('calendar') || (featureKeys.includes('kivStaff') && products?.kivEnabled);
  const isOn = settings.some(
    ({ enabled, featureKey }) => isAlwaysOn || (enabled && featureKeys.includes(featureKey)),
  );
  return isOn || startPage;
};
