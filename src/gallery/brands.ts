import { BrandColors } from '@app/core';

/** One operator without a colour of its own, one with a dark and one with a light colour. */
export const BRANDS: Record<string, BrandColors> = {
  default: { orvelColorBrand: '#301E4A', orvelColorBrandR: 48, orvelColorBrandG: 30, orvelColorBrandB: 74 },
  red: { orvelColorBrand: '#C8102E', orvelColorBrandR: 200, orvelColorBrandG: 16, orvelColorBrandB: 46 },
  yellow: { orvelColorBrand: '#FFE27A', orvelColorBrandR: 255, orvelColorBrandG: 226, orvelColorBrandB: 122 },
};
