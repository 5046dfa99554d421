import { loadScript } from './load-script';

declare global {
  var onYouTubeIframeAPIReady: (() => void) | undefined;
}

let loading: Promise<void> | undefined;

/**
 * Loads the programming interface of the YouTube player, `YT`. A player waits for this before it looks for `YT`,
 * which is missing when the script can't be had.
 */
export function initVideoPlayerApi(): Promise<void> {
  loading ??= new Promise((resolve) => {
    if (globalThis.YT) return resolve();
    globalThis.onYouTubeIframeAPIReady = resolve;
    loadScript('https://www.youtube.com/iframe_api').catch(() => {
      console.error('Failed to load YouTube API');
      loading = undefined; // so that the next player tries again
      resolve();
    });
  });
  return loading;
}
