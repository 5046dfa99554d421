import { BrandColors, DEFAULT_THEME } from './configuration.models';

/** The operator's colour; what is missing of it is taken from the default one. */
export function completeColors(
  color: string | null | undefined,
  channels: readonly (number | null)[] | null | undefined,
): BrandColors {
  const { colors } = DEFAULT_THEME;
  return {
    orvelColorBrand: color || colors.orvelColorBrand,
    orvelColorBrandR: channels?.[0] ?? colors.orvelColorBrandR,
    orvelColorBrandG: channels?.[1] ?? colors.orvelColorBrandG,
    orvelColorBrandB: channels?.[2] ?? colors.orvelColorBrandB,
  };
}

/** Has the browser fetch a picture anew: the operator may have replaced it at the same address. */
export function withoutCache(address: string | null | undefined): string {
  return address ? `${address}${address.includes('?') ? '&' : '?'}v=${Date.now()}` : '';
}
