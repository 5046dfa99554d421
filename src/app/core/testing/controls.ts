const CONTROLS =
  'button, a, input, select, textarea, [role=button], [role=menuitem], [role=option], [role=tab]';

/** The button, link or field that a user knows by this name; dialogs and drawers are searched too. */
export function controlNamed<Control extends HTMLElement>(
  name: string,
  within: ParentNode = document,
): Control {
  const controls = [...within.querySelectorAll<Control>(CONTROLS)];
  const found = controls.find((control) => nameOf(control) === name);
  if (found) return found;
  throw new Error(`No control is named "${name}". There are: ${controls.map(nameOf).join(', ')}`);
}

function nameOf(control: HTMLElement): string {
  const label = 'labels' in control && (control.labels as NodeListOf<HTMLElement> | null)?.[0];
  const name = control.getAttribute('aria-label') ?? (label || control).textContent;
  return tidy(name) || (control.getAttribute('placeholder') ?? '');
}

/** What a user reads in an element. */
export const textOf = ({ textContent }: Element): string => tidy(textContent);

const tidy = (text: string) => text.replace(/\s+/g, ' ').trim();
