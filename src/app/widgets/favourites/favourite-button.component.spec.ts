import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTexts } from '@app/core/testing';
import { FavouriteButtonComponent } from './favourite-button.component';

async function showButton() {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const isFav = signal<boolean | null | undefined>(undefined);
  const disabled = signal(false);
  const reports: boolean[] = [];
  const fixture = TestBed.createComponent(FavouriteButtonComponent, {
    bindings: [
      inputBinding('isFav', isFav),
      inputBinding('disabled', disabled),
      outputBinding<boolean>('setFavourite', (isFavourite) => reports.push(isFavourite)),
    ],
  });
  await fixture.whenStable();
  const button: HTMLButtonElement = fixture.nativeElement.querySelector('button');
  const isMarked = async () => {
    await fixture.whenStable();
    return !!button.querySelector('.orvel-icon-bookmark-fill');
  };
  return { isFav, disabled, reports, button, isMarked };
}

it('turns with each tap while the host says nothing', async () => {
  const { reports, button, isMarked } = await showButton();
  expect(await isMarked()).toBe(false);
  button.click();
  expect(await isMarked()).toBe(true);
  button.click();
  expect(await isMarked()).toBe(false);
  expect(reports).toEqual([true, false]);
});

it.each([
  { outcome: 'stored', isFavourite: true },
  { outcome: 'failed', isFavourite: false },
])('shows what the host says once a change has $outcome', async ({ isFavourite }) => {
  const { isFav, disabled, reports, button, isMarked } = await showButton();
  isFav.set(false);
  await isMarked();

  button.click();
  disabled.set(true);
  expect(await isMarked()).toBe(true);
  button.click();
  expect(await isMarked()).toBe(true);

  isFav.set(isFavourite);
  disabled.set(false);
  expect(await isMarked()).toBe(isFavourite);
  expect(reports).toEqual([true]);
});

it('keeps a tap on the disabled button from what lies under it', async () => {
  const { disabled, button, isMarked } = await showButton();
  let taps = 0;
  button.parentElement!.addEventListener('click', () => taps++);
  button.click();
  disabled.set(true);
  await isMarked();
  button.click();
  expect(taps).toBe(1);
});
