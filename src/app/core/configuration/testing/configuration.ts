import {
  DEFAULT_THEME,
  NO_PRODUCTS,
  ProductsConfiguration,
  ThemeConfiguration,
} from '../configuration.models';

/** An operator that has the app, and no product but those given. */
export const operatorProducts = (products: Partial<ProductsConfiguration> = {}): ProductsConfiguration => ({
  ...NO_PRODUCTS,
  pavoEnabled: true,
  ...products,
});

/** An operator without a colour or pictures of its own. */
export const operatorTheme = (theme: Partial<ThemeConfiguration> = {}): ThemeConfiguration => ({
  ...DEFAULT_THEME,
  ...theme,
});
