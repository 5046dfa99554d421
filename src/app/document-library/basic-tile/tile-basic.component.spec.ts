import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NotificationService } from '@app/core';
import { provideTexts } from '@app/core/testing';
import { Tile } from '@app/tiles';
import { TileBasicComponent } from './tile-basic.component';

beforeEach(() => TestBed.configureTestingModule({ providers: [provideTexts()] }));

async function tap(tile: Partial<Tile>) {
  const fixture = TestBed.createComponent(TileBasicComponent, {
    bindings: [inputBinding('tile', () => ({ id: 7, title: 'Kitchen manual', ...tile }))],
  });
  await fixture.whenStable();
  fixture.nativeElement.querySelector('.row').click();
}

it.each([
  { slugTitle: 'Health%20%26%20Safety', query: '?title=Health%252520%252526%252520Safety' },
  { slugTitle: undefined, query: '' },
])('opens a noticeboard with its title, $slugTitle', async ({ slugTitle, query }) => {
  const opened = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
  await tap({ type: 'noticeboard', slugTitle });
  expect(`${opened.mock.lastCall?.[0]}`).toBe(`/document-library/noticeboards/7${query}`);
});

it.each([
  {
    type: 'certificate',
    url: 'https://files.test/7',
    window: {},
    toast: 'success: The certificate has been downloaded.',
  },
  {
    type: 'certificate',
    url: 'https://files.test/7',
    window: null,
    toast: 'error: An error occurred downloading the certificate.',
  },
  { type: 'download', url: undefined, window: {}, toast: 'error: An error occurred downloading the item.' },
])('tells how opening a $type at $url went', async ({ type, url, window, toast }) => {
  vi.spyOn(globalThis, 'open').mockReturnValue(window as Window | null);
  await tap({ type, url });
  const { notifier } = TestBed.inject(NotificationService);
  await vi.waitFor(() =>
    expect(notifier.notifications.map((n) => `${n.type}: ${n.message}`)).toEqual([toast]),
  );
});
