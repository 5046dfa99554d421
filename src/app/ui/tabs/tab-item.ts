/** One tab of a bar. The bar moves `active` within the screen's own list. */
export interface TabItem {
  key: string;
  /** A translation key or a finished text. */
  label: string;
  active: boolean;
  disabled?: boolean;
}
