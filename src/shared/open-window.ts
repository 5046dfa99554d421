/** Yields null when the browser refuses the window. "noopener" would always give null, so the opener goes this way. */
export function openWindow(address = ''): Window | null {
  const opened = window.open(address, '_blank');
  if (opened) opened.opener = null;
  return opened;
}
