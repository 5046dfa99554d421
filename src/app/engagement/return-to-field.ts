/**
 * "Send" is blocked once it has been pressed, and would lose the focus. Only whoever pressed it by key gets it back in
 * the field: after a tap a phone would show its keyboard again.
 */
export function returnToField({ detail: clickCount, target }: MouseEvent): void {
  if (!clickCount) (target as Element).closest('form')!.querySelector('input')!.focus();
}
