import { Color, brighten, darken, desaturate, readColor, withLuminance, writeColor } from './colors';
import { BrandColors, DEFAULT_BRAND_COLOR } from './configuration.models';

/**
 * The brand colour and its shades as style variables. The style sheets have a value for each that is empty here, among
 * them the default colour's own light shades: nothing of the brand before may stay.
 */
export function brandVariables(colors: Partial<BrandColors>): Record<string, string> {
  const {
    orvelColorBrand: text = '',
    orvelColorBrandR = '',
    orvelColorBrandG = '',
    orvelColorBrandB = '',
  } = colors;
  const brand = text.replace(/^(?=[\da-f]{6}$)/i, '#'); // the operator platform leaves it out
  const color = readColor(brand);
  const ownColor = text === DEFAULT_BRAND_COLOR.color ? undefined : color;

  const shade = (change: (color: Color) => Color) => (color ? writeColor(change(color)) : '');
  const light = (luminance: number) => (ownColor ? writeColor(withLuminance(ownColor, luminance)) : '');
  return {
    '--orvel-color-brand': brand,
    '--orvel-color-brand-r': String(orvelColorBrandR),
    '--orvel-color-brand-g': String(orvelColorBrandG),
    '--orvel-color-brand-b': String(orvelColorBrandB),
    '--orvel-color-brand-shade': shade(darken),
    '--orvel-color-brand-tint': shade((color) => desaturate(brighten(color))),
    '--orvel-color-brand-transparentized': color ? `${writeColor(color)}40` : '',
    '--orvel-color-brand-100': light(0.9),
    '--orvel-color-brand-a100': light(0.7),
    '--orvel-color-brand-a200': light(0.8),
    '--orvel-color-brand-200': light(0.75),
    '--orvel-color-brand-300': ownColor ? brand : '',
    '--orvel-color-brand-400': light(0.23),
    '--orvel-brand-background': ownColor ? brand : '',
  };
}
