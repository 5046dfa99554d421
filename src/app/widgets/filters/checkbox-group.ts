export interface CheckedName {
  name: string;
  checked: boolean;
}

/** The controls of a form group: one for each name, all on or all off at first. */
export function toCheckboxFormConfig(names: string[], checked = true): Record<string, [boolean]> {
  return Object.fromEntries(names.map((name) => [name, [checked]]));
}

export function toCheckboxList(group: Record<string, boolean>): CheckedName[] {
  return Object.entries(group).map(([name, checked]) => ({ name, checked }));
}
