import { Signal, afterRenderEffect } from '@angular/core';

/**
 * A panel that closes takes the focus with it, or still has it while it fades away. Of several buttons the visible one
 * gets it.
 */
export function takeFocusBack(
  panel: string,
  isOpen: Signal<boolean>,
  find: () => HTMLElement | null | undefined,
): void {
  let wasOpen = false;
  afterRenderEffect(() => {
    if (wasOpen && !isOpen() && document.activeElement?.matches(`body, ${panel}`)) find()?.focus();
    wasOpen = isOpen();
  });
}
