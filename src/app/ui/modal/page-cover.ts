/**
 * Takes the page out of reach while a dialog covers it. Toasts stay in reach, and so does all that opens later,
 * such as the list of a select in the dialog. Returns what gives the page and the focus back.
 */
export function coverPage({ body }: Document): () => void {
  const document = body.ownerDocument;
  const opener = document.activeElement as HTMLElement | null;
  const covered = behindDialog(body);
  for (const element of covered) element.toggleAttribute('inert', true);

  return () => {
    for (const element of covered) element.toggleAttribute('inert', false);
    // Another dialog that is still open keeps the focus.
    if (document.activeElement === body) opener?.focus({ preventScroll: true });
  };
}

const OPEN_PARTS = 'orvel-toast, .cdk-overlay-container';

function behindDialog(parent: Element): Element[] {
  return [...parent.children].flatMap((child) => {
    if (child.matches('orvel-toast, [inert]')) return [];
    return child.matches(OPEN_PARTS) || child.querySelector(OPEN_PARTS) ? behindDialog(child) : [child];
  });
}
