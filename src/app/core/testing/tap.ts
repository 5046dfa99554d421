interface Tap {
  atMs?: number;
  x?: number;
  /** 0 for keys, screen readers and scripts. */
  detail?: number;
  /** A disabled control tells only of the first; keys, scripts and labels have none but the second. */
  events?: string[];
}

/** A tap as browsers tell of it. */
export function tap(
  element: Element,
  { atMs = 0, x = 0, detail = 1, events = ['pointerup', 'click'] }: Tap = {},
): void {
  for (const type of events) {
    const event = new MouseEvent(type, { clientX: x, detail, bubbles: true, cancelable: true });
    Object.defineProperty(event, 'timeStamp', { value: atMs });
    element.dispatchEvent(event);
  }
}
