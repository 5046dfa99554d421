/**
 * Leads to a screen of the page. A page that shows it without being loaded anew, and so keeps what has been typed in it,
 * prevents the default of this event.
 */
export function openScreen(link: Element, address: string): void {
  const options = { detail: address, bubbles: true, composed: true, cancelable: true };
  if (link.dispatchEvent(new CustomEvent('openScreen', options))) location.assign(address);
}
