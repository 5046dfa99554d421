import { expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test('a slider turns by itself until somebody looks at it or turns it', async ({ page }) => {
  await page.clock.install();
  await page.goto(`${GALLERY_ORIGIN}/sliders`);
  const slider = page.locator('orvel-slider').first();
  const expectSlide = async (name: string) => {
    await page.clock.runFor(1000); // the end of a movement
    await expect(slider.getByRole('button', { name })).toBeInViewport({ ratio: 1 });
  };
  await expect(slider.getByRole('tab')).toHaveCount(4);
  await page.clock.runFor(7000);
  await expectSlide('Fish');

  await slider.hover();
  await page.clock.runFor(20_000);
  await expectSlide('Fish');
  await page.mouse.move(0, 0);
  await page.clock.runFor(7000);
  await expectSlide('Cake');

  await slider.getByRole('tab', { name: '1' }).click();
  await page.mouse.move(0, 0);
  await page.clock.runFor(20_000);
  await expectSlide('Soup');
});

test('arrows turn the pictures and stop at the last', async ({ page }) => {
  await page.goto(`${GALLERY_ORIGIN}/sliders`);
  const slider = page.locator('orvel-slider', { has: page.getByRole('button', { name: 'Next' }) });
  await slider.getByRole('button', { name: 'Next' }).click();
  await expect(slider.getByRole('button', { name: 'Fish' })).toBeInViewport({ ratio: 1 });
  await slider.getByRole('button', { name: 'Next' }).click();
  await expect(slider.getByRole('button', { name: 'Cake' })).toBeInViewport({ ratio: 1 });
  await expect(slider.getByRole('button', { name: 'Next' })).toBeDisabled();
});
