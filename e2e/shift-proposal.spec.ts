import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { signIn } from './sign-in.ts';

const ANSWERS = 'PUT /services/time-and-attendance/v5/api/ShiftProposalEmployee/ModifyStaffProposal';

test('a shift on offer is taken by keyboard, and the home page shows the next one', async ({
  page,
  platform,
}) => {
  await signIn(page);
  const tile = page.locator('orvel-tile-wrapper').filter({ hasText: 'Shift Proposal' });
  const opener = tile.locator('[tabindex="0"]').first();
  const drawer = page.getByRole('dialog', { name: 'Rooftop bar' });
  const accept = drawer.getByRole('button', { name: 'Accept' });
  await opener.press('Enter');
  await expect(drawer).toContainText('A private party of sixty.');
  await expect(tile).toContainText('Rooftop bar');
  const firstOne = (await tile.textContent())!;
  expect(await findBarriers(page)).toEqual([]);

  await platform.hold(ANSWERS);
  await accept.press('Enter');
  await expect(drawer.getByRole('button', { name: 'Reject' })).toBeDisabled();
  await platform.release();
  await expect(page.getByText('The Shift Proposal has been accepted')).toBeVisible();
  await expect(drawer).toHaveCount(0);

  await expect(tile).not.toContainText(firstOne);
  await opener.press('Enter');
  await expect(accept).toBeEnabled();
  await expect(drawer.getByRole('heading', { name: 'Comments' })).toHaveCount(0); // the next one has none
});
