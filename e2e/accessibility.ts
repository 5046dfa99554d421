import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import type { AxeResults, RunOptions } from 'axe-core';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** What keeps people from using a part of the page. The page shell's viewport is given, so it doesn't count. */
export async function findBarriers(page: Page, part = 'body'): Promise<unknown[]> {
  if (!(await page.evaluate(() => 'axe' in globalThis))) await page.evaluate(axe);
  // On its way to another colour, a text may be too pale for a moment.
  await page.evaluate(() => {
    const roots = [...document.querySelectorAll('*')].flatMap(({ shadowRoot }) => shadowRoot ?? []);
    for (const change of [document, ...roots].flatMap((root) => root.getAnimations()))
      if (change instanceof CSSTransition) change.finish();
  });
  const options: RunOptions = {
    resultTypes: ['violations'],
    rules: { 'meta-viewport': { enabled: false } },
    // It would wait for answers from frames, where it doesn't run, and for files that none of these rules read.
    iframes: false,
    preload: false,
  };
  const { violations } = await page.evaluate<AxeResults>(`axe.run('${part}', ${JSON.stringify(options)})`);
  const barriers = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ target, failureSummary }) => ({ id, target, failureSummary })));
  return [...barriers, ...(await page.evaluate(findSmallTexts, part))];
}

/** On phones nothing is smaller than 12 px. A size of 0 hides a text. */
function findSmallTexts(part: string) {
  if (innerWidth >= 992) return [];
  return [...document.querySelectorAll(`${part} :not(style, script)`)]
    .filter((element) => [...element.childNodes].some((node) => node instanceof Text && node.data.trim()))
    .map((element) => ({ text: element.textContent, size: parseFloat(getComputedStyle(element).fontSize) }))
    .filter(({ size }) => size > 0 && size < 12);
}
