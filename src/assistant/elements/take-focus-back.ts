import { Signal, afterRenderEffect } from '@angular/core';

/** A panel that closes takes the focus with it. Of several buttons the visible one gets it. */
export function takeFocusBack(isOpen: Signal<boolean>, find: () => HTMLElement | null | undefined): void {
  let wasOpen = false;
  afterRenderEffect(() => {
    if (wasOpen && !isOpen() && document.activeElement === document.body) find()?.focus();
    wasOpen = isOpen();
  });
}
