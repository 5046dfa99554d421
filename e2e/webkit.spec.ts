import { readFileSync } from 'node:fs';
import { expect, test as base } from '@playwright/test';
import { hasWebKit } from '../scripts/setup.mjs';
import { WebKitPage } from '../scripts/webkit.mjs';
import { SITE_ORIGIN } from './origins.mjs';
import { PAGES } from './pages.ts';
import { MARCO } from './sign-in.ts';

const test = base.extend<{ webKit: WebKitPage }>({
  webKit: [
    async ({}, use) => {
      const page = await WebKitPage.open();
      await page.signIn(SITE_ORIGIN, MARCO);
      await use(page);
      await page.close();
    },
    { timeout: 90_000 }, // now and then the driver never starts
  ],
});
test.skip(!hasWebKit(), 'There is no WebKit here.');
test.setTimeout(300_000); // each walks through many pages

for (const [area, addresses] of Object.entries(PAGES))
  test(`iPhones and Macs show the pages about ${area}`, async ({ webKit }) => {
    for (const address of addresses) {
      await webKit.show(SITE_ORIGIN + address);
      for (const width of [375, 1440]) {
        await webKit.resize(width, 812);
        const findFaults = async () => (await webKit.isLoading()) || webKit.evaluate(findFlaws);
        await expect.poll(findFaults, `${address}, ${width} px wide`).toEqual([]);
      }
    }
  });

/** What a user would take for a fault. */
function findFlaws(): string[] {
  const { faults } = globalThis as unknown as { faults: string[] };
  const flaws = faults.filter((fault) => !fault.includes('YouTube')); // out of reach here
  for (const element of document.querySelectorAll<HTMLElement>('html, main *')) {
    const note = (flaw: string) => flaws.push(`${flaw}: ${element.outerHTML.slice(0, 200)}`);
    const { clientWidth, scrollWidth } = element;
    const { overflow, position } = getComputedStyle(element);
    const scrollsDown = element.matches('html') || overflow === 'hidden auto';
    if (scrollsDown && clientWidth && scrollWidth > clientWidth) note('cut off at the side');

    if (!element.matches('iframe, img, video') || position === 'absolute' || !element.checkVisibility())
      continue;
    const own = element.getBoundingClientRect();
    const card = element.parentElement!.getBoundingClientRect();
    const rooms = [
      own.left - card.left,
      own.top - card.top,
      card.right - own.right,
      card.bottom - own.bottom,
    ];
    if (Math.min(...rooms) < -1) note('leaves its card');
  }
  return flaws;
}

test('iPhones show icons as they are drawn, in letters of any size', async ({ webKit }) => {
  const read = (file: string) => readFileSync(new URL(file, import.meta.url), 'utf8');
  const { screens } = JSON.parse(read('../scripts/icons.json')) as { screens: string[] };
  const [column] = read('../src/app/ui/icons/icon-set.css').split('</svg>');
  const [head, ...drawings] = column.split(/<g transform='translate\(0 \d+\)'/);
  const [, lines] = head.split("preserveAspectRatio='none'");
  const singles = drawings.map((drawing, index) => {
    const picture = `<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24'${lines}<g${drawing}</svg>`;
    return `.orvel-icon-${screens[index]}::before { mask: url("data:image/svg+xml,${picture}") !important; -webkit-mask-box-image: none !important; }`;
  });
  const look = async (styles: string): Promise<number[]> => {
    await webKit.evaluate(showIcons, screens, styles);
    return webKit.evaluate(measure, (await webKit.screenshot()).toString('base64'));
  };
  const areAlike = (one: number[], other: number[]) =>
    one.every((brightness, index) => Math.abs(brightness - other[index]) < 40);

  await webKit.show(`${SITE_ORIGIN}/about`);
  await expect
    .poll(async () => {
      const icons = await look('');
      return [await look('i { opacity: 0 }'), await look(singles.join(''))].map((other) =>
        areAlike(icons, other),
      );
    })
    .toEqual([false, true]);
});

function showIcons(names: string[], styles: string) {
  const icons = [13.3, 16, 22.4].flatMap((size) =>
    names.map((name) => {
      const icon = document.createElement('i');
      icon.className = `orvel-icon-${name}`;
      icon.style.cssText = `width: 24px; height: 24px; font-size: ${size}px`;
      return icon;
    }),
  );
  const style = document.createElement('style');
  style.textContent = styles;
  document.body.replaceChildren(style, ...icons);
  document.body.style.cssText = 'display: flex; flex-wrap: wrap; place-content: start';
}

/** How bright a picture is, in squares of 8 by 8 pixels: edges that lie half a pixel further on make no difference. */
async function measure(picture: string) {
  const image = new Image();
  image.src = `data:image/png;base64,${picture}`;
  await image.decode();
  const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
  canvas.drawImage(image, 0, 0);
  const squares: number[] = [];
  for (let y = 0; y < image.height; y += 8)
    for (let x = 0; x < image.width; x += 8) {
      const { data } = canvas.getImageData(x, y, 8, 8);
      squares.push(data.reduce((sum, value) => sum + value) / data.length);
    }
  return squares;
}
