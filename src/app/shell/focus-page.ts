/** For whoever leads to a page and goes: the focus would be lost, or stay behind. */
export function focusPage(): void {
  const page = document.querySelector('main');
  if (!page) return;
  page.tabIndex = -1;
  page.focus();
  // A page without controls could not be scrolled by keyboard if it kept this.
  page.addEventListener('blur', () => page.removeAttribute('tabindex'), { once: true });
}
