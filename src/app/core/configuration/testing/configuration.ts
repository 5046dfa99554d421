import { ProductsConfiguration, ThemeConfiguration } from '../configuration.models';

/** An operator that has the app, and no product but those given. */
export const operatorProducts = (products: Partial<ProductsConfiguration> = {}): ProductsConfiguration => ({
  zunoEnabled: false,
  engagementEnabled: false,
  kivEnabled: false,
  pavoEnabled: true,
  complianceEnabled: false,
  ...products,
});

/** An operator without a colour or pictures of its own. */
export const operatorTheme = (theme: Partial<ThemeConfiguration> = {}): ThemeConfiguration => ({
  colors: { orvelColorBrand: '#301E4A', orvelColorBrandR: 48, orvelColorBrandG: 30, orvelColorBrandB: 74 },
  bannerUrl: '',
  logoUrl: '',
  navIconUrl: '',
  loginBackgroundDesktop: '',
  loginBackgroundMobile: '',
  ...theme,
});
