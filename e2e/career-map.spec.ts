import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('on a phone a career map leads to a role with a chart of the own skills, and back to where it was left', async ({
  page,
}) => {
  await page.setViewportSize({ width: 375, height: 500 });
  await signIn(page, MARCO, '/career/career-mapping');
  await page.getByRole('button', { name: 'Restaurant and terrace' }).click();
  const title = page.getByRole('heading', { level: 1 });
  await expect(title).toHaveText('Restaurant and terrace');
  const waiter = page.getByRole('link', { name: 'Waiter', exact: true }).last();
  await waiter.scrollIntoViewIfNeeded();
  await waiter.click();

  const chart = page.locator('canvas');
  await chart.scrollIntoViewIfNeeded();
  await expect
    .poll(() =>
      chart.evaluate((canvas: HTMLCanvasElement) => {
        const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
        return data.some((value) => value);
      }),
    )
    .toBe(true);

  await page.getByRole('button', { name: 'Back' }).click();
  await expect(title).toHaveText('Restaurant and terrace');
  await expect(waiter).toBeInViewport();
  await page.goBack();
  await expect(title).toHaveText('Career');
});
