/** So long without a step, and whoever scrolls has stopped. */
const REST_MS = 150;

const waiting = new WeakMap<Element, () => void>();
let observer: IntersectionObserver | undefined;

/** Waits until the element is in the window, or no more than half a screen outside: soon it may be scrolled in. */
export function nearWindow(element: Element): Promise<void> {
  observer ??= new IntersectionObserver(
    (entries) => {
      for (const { isIntersecting, target } of entries) {
        if (!isIntersecting) continue;
        observer?.unobserve(target);
        waiting.get(target)?.();
      }
    },
    { scrollMargin: '50%' } as IntersectionObserverInit, // TypeScript doesn't know it yet
  );
  return new Promise((resolve) => {
    waiting.set(element, resolve);
    observer?.observe(element);
  });
}

/** Waits until nothing scrolls while the element is that near: work on it would hold up whoever only passes by. */
export async function restsNearWindow(element: Element): Promise<void> {
  do await nearWindow(element);
  while (await scrolls());
}

const scrolls = () =>
  new Promise<boolean>((resolve) => {
    addEventListener('scroll', () => resolve(true), { capture: true, once: true, passive: true });
    setTimeout(() => resolve(false), REST_MS);
  });
