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
