import { type AutoplayComponent, type Components, type Options, Splide } from '@splidejs/splide';

/** The package's slider with a clock of ours. Fetched when the first slider is shown. */
export class SliderEngine extends Splide {
  override mount(): this {
    super.mount({ Autoplay });
    return this;
  }
}

/** The package's own clock has the page drawn sixty times a second: a third of what a slow phone can do. */
function Autoplay(splide: Splide, _: Components, { autoplay, interval }: Options): AutoplayComponent {
  const { root } = splide;
  const end = new AbortController();
  let clock: ReturnType<typeof setInterval> | undefined;
  let isStopped = autoplay !== true; // "pause" for people who want nothing to move

  const restart = () => {
    clearInterval(clock);
    const rests = isStopped || root.matches(':hover, :focus-within');
    clock = rests ? undefined : setInterval(() => splide.go('>'), interval);
    splide.emit(rests ? 'autoplay:pause' : 'autoplay:play'); // screen readers tell only what the user turns
  };
  const stop = (stops: boolean) => {
    isStopped = stops;
    restart();
  };

  return {
    mount: () => {
      if (!autoplay) return;
      for (const event of ['mouseenter', 'mouseleave', 'focusin', 'focusout'])
        root.addEventListener(event, restart, { signal: end.signal });
      splide.on('move', restart);
      restart();
    },
    destroy: () => {
      end.abort();
      clearInterval(clock);
    },
    play: () => stop(false),
    pause: () => stop(true),
    isPaused: () => !clock,
  };
}
