/** What a text field suggests once the trigger has been typed. */
export interface MentionFieldConfig<Item extends object = object> {
  items?: Item[];
  /** "@" if not given. */
  triggerChar?: string;
  /** The item's field that is listed and written into the text; "label" if not given. */
  labelKey?: string;
  maxItems?: number;
  /** The items answer the typed term already: all are listed. */
  disableSearch?: boolean;
  allowSpace?: boolean;
  /** Lists the items above the field. */
  dropUp?: boolean;
}
