/*
 * Tests the picker as a whole, from the button to the connector service, inside a small component
 * that stands for a screen. Requests are answered by hand, so each step can check what shows
 * before and after a reply. One test follows emoji into the text, the other follows a GIF from the
 * search to the connector.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  useSettings,
  writeInto,
} from '@app/core/testing';
import { Subject } from 'rxjs';
import { GiphyGif } from './giphy.models';
import { PickerButtonComponent } from './picker-button.component';
import { PickerConnectorService } from './picker-connector.service';

/**
 * The cast allows leaving out the other sizes. The address is built from the title, so `party`
 * gives the one checked at the end.
 */
const gif = (title: string) =>
  ({ id: title, title, images: { original: { url: `https://media.giphy.com/${title}.gif` } } }) as GiphyGif;

/**
 * Provides the connector as a real screen does. The button couldn't be created without it.
 */
@Component({
  imports: [PickerButtonComponent],
  template: '<orvel-picker-button [emojiInput$]="emojiInput$" [showGiphyPicker]="true" />',
  providers: [PickerConnectorService],
})
class CommentComponent {
  readonly emojiInput$ = new Subject<string>();
}

describe('The picker', () => {
  useSettings({ giphlyApiEndpoint: 'https://gifs.test', giphyApiKey: 'key' });
  const TRENDING = '/v1/gifs/trending?api_key=key&limit=50&offset=0&rating=q&bundle=messaging_non_clips';
  // Expects a term that is already encoded. The parameters stand in the order in which the service
  // lists them.
  const pathOf = (term: string) =>
    `/v1/gifs/search?api_key=key&q=${term}&limit=50&offset=0&rating=q&bundle=messaging_non_clips`;

  async function open() {
    TestBed.configureTestingModule({
      imports: [CommentComponent],
      providers: [provideServer(), provideTexts()],
    });
    const fixture = TestBed.createComponent(CommentComponent);
    await fixture.whenStable();
    const page = fixture.nativeElement as HTMLElement;
    await press('Emoji');
    // The tabs appear only after the panel has been painted, later than the press itself.
    await vi.waitFor(() => expect(page.querySelector('[role=tab]')).toBeTruthy());
    return { fixture, page };
  }

  it('gives one emoji after the other to the text, and closes on a click beside it', async () => {
    const { fixture, page } = await open();
    const emojis: string[] = [];
    fixture.componentInstance.emojiInput$.subscribe((emoji) => emojis.push(emoji));
    for (const emoji of ['👍', '😀']) {
      // The first round waits for the emoji tab to load. The second finds the panel still open, as
      // choosing an emoji doesn't close it.
      (await vi.waitFor(() => controlNamed(emoji, page.querySelector('section')!))).click();
    }
    expect(emojis).toEqual(['👍', '😀']);

    document.body.click();
    await fixture.whenStable();
    expect(page.querySelector('orvel-picker-overlay')).toBeNull();
  });

  it('searches GIFs when the user has stopped typing, and hands over the chosen one', async () => {
    const { fixture, page } = await open();
    await press('Gif');
    await vi.waitFor(() => expect(page.querySelector('orvel-giphy-picker')).toBeTruthy());
    // Faked only now that the GIF tab has loaded in real time. From here the clock moves by hand.
    vi.useFakeTimers();
    const search = (text: string) => {
      writeInto(page.querySelector('input')!, text);
      // Exactly the pause that the picker waits for after the last change. With less, no request
      // would leave.
      vi.advanceTimersByTime(250);
    };
    // Gives the titles of the GIFs, or else the text of the status message, or undefined while
    // there is neither.
    const shown = () => {
      TestBed.tick();
      const gifs = [...page.querySelectorAll<HTMLImageElement>('button > img')].map(({ alt }) => alt);
      return gifs.join() || page.querySelector('[role=status]')?.textContent.trim();
    };
    expect(shown()).toBeUndefined();
    answer(TRENDING, { data: [gif('party')] });
    expect(shown()).toBe('party');

    // The term is trimmed and put in lower case before it is sent, so the request asks for `café`.
    search('  Café ');
    answer(pathOf('caf%C3%A9'), { data: [gif('coffee')] });
    expect(shown()).toBe('coffee');
    search('tea');
    // The failure becomes an empty list inside the inner stream. The outer one lives on, which the
    // next search shows.
    refuse(pathOf('tea'));
    expect(shown()).toContain('No results');
    // Needs no answer: an empty term sends no request, and the trending GIFs from before come
    // back.
    search('');
    expect(shown()).toBe('party');
    vi.useRealTimers();

    page.querySelector<HTMLElement>('[alt=party]')!.click();
    await fixture.whenStable();
    // Taken from the component's own injector, since `TestBed.inject` wouldn't find a service
    // provided there.
    const connector = fixture.debugElement.injector.get(PickerConnectorService);
    expect(page.querySelector('orvel-picker-overlay')).toBeNull();
    expect(connector.selectedGif()?.id).toBe('party');
    // Still loading, because nothing here has called `preloadGif`.
    expect(connector.isGiphyAttachmentLoading('https://media.giphy.com/party.gif')).toBe(true);
  });
});
