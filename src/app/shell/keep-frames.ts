const NOTHING = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>';

/** Leaves the frame of a picture empty that can't be fetched. Browsers would put a sign of their own there. */
export function keepFrames(): void {
  const empty = ({ target }: Event) => {
    if (target instanceof HTMLImageElement && target.src !== NOTHING) target.src = NOTHING;
  };
  document.addEventListener('error', empty, { capture: true }); // such an event doesn't rise
}
