/**
 * Takes the page out of reach while a dialog covers it. Toasts stay in reach, and so does all that opens later,
 * such as the list of a select in the dialog. Returns what gives the page and the focus back.
 */
export function coverPage(document: Document): () => void {
  const opener = document.activeElement as HTMLElement | null;
  const covered = behindDialog(document.body);
  for (const element of covered) element.toggleAttribute('inert', true);

  return () => {
    for (const element of covered) element.toggleAttribute('inert', false);
    // Another dialog that is still open keeps the focus.
    if (document.activeElement === document.body) opener?.focus({ preventScroll: true });
  };
}

function behindDialog(parent: Element): Element[] {
  const staysInReach = '.cdk-overlay-container, :has(orvel-toast)';
  return [...parent.children]
    .filter((child) => !child.matches('orvel-toast, [inert]'))
    .flatMap((child) => (child.matches(staysInReach) ? behindDialog(child) : [child]));
}
