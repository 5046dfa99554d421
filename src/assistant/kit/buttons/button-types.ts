export enum ActionButtonColorType {
  /** The caller's, from style variables. */
  NONE = 'none',
  WHITE = 'white',
  CANCEL = 'cancel',
  DELETE = 'delete',
  BRAND = 'brand',
}

export enum ActionButtonSizeType {
  XS = 'XS',
  S = 'S',
  M = 'M',
  L = 'L',
  /** As wide as what it stands in. */
  AUTO = 'AUTO',
}

export enum IconButtonColorType {
  GRAY = 'gray',
  WHITE = 'white',
  COLORED = 'colored',
}

export enum PillButtonSizeType {
  LARGE = 'large',
  SMALL = 'small',
  CHIP = 'chip',
}

export enum PillButtonTheme {
  BRAND = 'brand',
  BRAND_REVERSE = 'brand-reverse',
  STAPLE = 'staple',
}

export enum MainButtonSizeType {
  XL = 'xl',
  LARGE = 'large',
  SMALL = 'small',
  STANDAR = 'standar',
}

export enum MainButtonDesignType {
  PRIMARY = 'primary',
  SECONDARY = 'secondary',
  TERTIARY = 'tertiary',
}

export enum MainButtonColorType {
  MAIN = 'main',
  CANCEL = 'cancel',
  SUCCESS = 'success',
  DELETE = 'delete',
  CHANGE = 'change',
}
