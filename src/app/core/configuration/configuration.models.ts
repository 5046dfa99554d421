/** Which products the operator has. */
export interface ProductsConfiguration {
  /** Learning. */
  zunoEnabled: boolean;
  engagementEnabled: boolean;
  /** Time and attendance. */
  kivEnabled: boolean;
  /** This app itself. */
  pavoEnabled: boolean;
  complianceEnabled: boolean;
}

export const NO_PRODUCTS: ProductsConfiguration = {
  zunoEnabled: false,
  engagementEnabled: false,
  kivEnabled: false,
  pavoEnabled: false,
  complianceEnabled: false,
};

/** One switch of the operator's configuration. */
export interface FeatureSetting {
  featureKey: string;
  enabled: boolean;
  /** Only a few settings are numbers too, such as how many weeks a list goes back. */
  value?: number;
}

/** A colour text, normally "#" and six digits, and its channels from 0 to 255. */
export interface BrandColors {
  orvelColorBrand: string;
  orvelColorBrandR: number;
  orvelColorBrandG: number;
  orvelColorBrandB: number;
}

/** How the operator's app looks. An address is empty when the operator has no such picture. */
export interface ThemeConfiguration {
  colors: BrandColors;
  bannerUrl: string;
  logoUrl: string;
  navIconUrl: string;
  loginBackgroundDesktop: string;
  loginBackgroundMobile: string;
}

/** The operator's own words for a text of the app. */
export interface CustomLabel {
  labelKey: string;
  labelValue?: string;
}

/** The colour of operators that have none of their own. */
export const DEFAULT_BRAND_COLOR = { color: '#301E4A', colorR: 48, colorG: 30, colorB: 74 } as const;

export const DEFAULT_THEME: ThemeConfiguration = {
  colors: {
    orvelColorBrand: DEFAULT_BRAND_COLOR.color,
    orvelColorBrandR: DEFAULT_BRAND_COLOR.colorR,
    orvelColorBrandG: DEFAULT_BRAND_COLOR.colorG,
    orvelColorBrandB: DEFAULT_BRAND_COLOR.colorB,
  },
  bannerUrl: '',
  logoUrl: '',
  navIconUrl: '',
  loginBackgroundDesktop: '',
  loginBackgroundMobile: '',
};

/** The products whose settings have failed to load, and how patient the next attempts are. */
export interface LoadConfigRetryInfo {
  products: string[];
  retryCount: number;
  /** When a failure was last counted. */
  timeStamp: Date;
}

export enum OperatorType {
  /** Known to the operator platform. */
  OS = 'OS',
  /** Known only to the learning service. */
  ZUNO = 'ZUNO',
}

/** An employer for whom the user works. */
export interface Operator {
  /** Its identifier where it comes from: see `type`. */
  id: number | string;
  type: OperatorType;
  title: string;
  imageUrl?: string | null;
  /** Its identifier on the operator platform. */
  osId?: number | string | null;
  /** Whether the user's learning account there still waits for approval. */
  isPending?: boolean;
  /** Whether the user works for it now. */
  default: boolean;
  primaryOrvelPavoColor: string;
  primaryOrvelPavoColorRgb: number[];
}
