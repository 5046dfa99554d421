/** What a multiselect offers. Two options with the same key are the same one. */
export interface MultiselectOption {
  key: string;
  value: string;
}
