import { expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

/** Speaks as Vimeo's player does to the page around it: it plays, pauses and plays again. */
const VIMEO_PLAYER = `<script>
  const tell = (event) => parent.postMessage({ event, data: {} }, '*');
  addEventListener('message', ({ data: { method, value } }) => {
    if (method === 'ping') tell('ready');
    if (value === 'playing') ['playing', 'pause', 'playing'].forEach(tell);
  });
  tell('ready');
</script>`;

/** Does the same through YouTube's programming interface, whose states are numbers. */
const YOUTUBE_API = `
  window.YT = {
    Player: class {
      frame = document.createElement('iframe');
      constructor(place, { videoId, width, height }) {
        this.setSize(width, height);
        this.frame.title = videoId;
        place.replaceWith(this.frame);
      }
      setSize(width, height) {
        Object.assign(this.frame, { width, height });
      }
      addEventListener(name, listener) {
        const states = name === 'onStateChange' ? [3, 1, 2, 1, 0] : [];
        if (name === 'onReady') setTimeout(() => listener({ target: this }));
        for (const data of states) setTimeout(() => listener({ target: this, data }));
      }
      removeEventListener() {}
      getPlayerState() {}
      cueVideoById() {}
      destroy() {}
    },
  };
  onYouTubeIframeAPIReady();`;

test('players tell each time that they start, in frames that keep the shape of a film', async ({ page }) => {
  await page.route('https://player.vimeo.com/video/1084537', (route) =>
    route.fulfill({ contentType: 'text/html', body: VIMEO_PLAYER }),
  );
  await page.route('https://www.youtube.com/iframe_api', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: YOUTUBE_API }),
  );
  for (const width of [1440, 375]) {
    await page.setViewportSize({ width, height: 900 });
    if (width === 1440) await page.goto(`${GALLERY_ORIGIN}/videos`);
    for (const frame of [page.getByTitle('Video'), page.getByTitle('aqz-KE-bpKQ')]) {
      const shape = async () => {
        const box = (await frame.boundingBox())!;
        return { isWide: box.width > 400, ratio: +(box.width / box.height).toFixed(2) };
      };
      await expect.poll(shape).toEqual({ isWide: width > 375, ratio: 1.78 });
    }
  }
  await expect(page.getByText('Started 2 times')).toHaveCount(2);
});

test('a film that the player refuses is a link', async ({ page }) => {
  const refusingApi = YOUTUBE_API.replace("'onStateChange' ? [3, 1, 2, 1, 0]", "'onError' ? [153]");
  await page.route('https://www.youtube.com/iframe_api', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: refusingApi }),
  );
  await page.goto(`${GALLERY_ORIGIN}/videos`);
  await expect(page.getByRole('link', { name: 'https://youtu.be/aqz-KE-bpKQ' })).toBeVisible();
});

test('a video that cannot be shown is a link', async ({ page }) => {
  await page.route(/(youtube|vimeo)\.com/, (route) => route.abort());
  await page.goto(`${GALLERY_ORIGIN}/videos`);
  for (const address of [
    'https://youtu.be/aqz-KE-bpKQ',
    'https://www.youtube.com/@blender',
    'https://vimeo.com/1084537',
    'https://vimeo.com/',
  ])
    await expect(page.getByRole('link', { name: address, exact: true })).toHaveAttribute('href', address);
});
