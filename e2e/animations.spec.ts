import { type Locator, expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

/** Shows or hides the example's panel and tells when its last movement will end. */
const play = (example: Locator) =>
  example.evaluate(async (element) => {
    element.querySelector('button')!.click();
    await new Promise(requestAnimationFrame);
    const animations = element.getAnimations({ subtree: true });
    return Math.round(
      Math.max(...animations.map(({ effect }) => Number(effect!.getComputedTiming().endTime))),
    );
  });

for (const { name, enter, leave, leaveWithoutItems } of [
  { name: 'dropDownFilterMenu', enter: 200, leave: 200, leaveWithoutItems: 200 },
  { name: 'dropDownMenu', enter: 620, leave: 620, leaveWithoutItems: 300 },
  { name: 'slideInOut', enter: 620, leave: 620, leaveWithoutItems: 300 },
]) {
  test(`${name} with five items enters in ${enter} ms and leaves in ${leave} ms`, async ({ page }) => {
    await page.goto(`${GALLERY_ORIGIN}/animations`);
    const example = page.locator('gallery-example', { has: page.getByRole('heading', { name }) });
    const panel = example.locator('.panel');
    await expect(panel).toHaveClass('panel'); // it has entered

    expect(await play(example)).toBe(leave);
    await expect(panel).toHaveCount(0);
    expect(await play(example)).toBe(enter);
    await expect(panel).toHaveClass('panel');
    await panel.evaluate((element) => element.replaceChildren());
    expect(await play(example)).toBe(leaveWithoutItems);
  });
}
