/*
 * Shares the chosen GIF and the addresses of those still loading, as signals that others can read
 * but not set. Choosing a GIF marks its address as loading, but fetches nothing. The mark goes
 * when `preloadGif` has ended for that address, or when it is removed directly.
 */
import { Injectable, signal } from '@angular/core';
import { isGifAddress } from '@app/core';
import { GiphyGif } from './giphy.models';

/** Takes the chosen GIF from the picker to the screen around it, which lists this among its own providers. */
@Injectable()
export class PickerConnectorService {
  private readonly chosenGif = signal<GiphyGif | null>(null);
  readonly selectedGif = this.chosenGif.asReadonly();

  /** By their addresses. */
  private readonly unfinishedGifs = signal<ReadonlySet<string>>(new Set());
  readonly loadingGifs = this.unfinishedGifs.asReadonly();

  setSelectedGif(gif: GiphyGif): void {
    this.chosenGif.set(gif);
    this.addLoadingGif(gif.images.original.url);
  }

  /**
   * Leaves the loading mark, which belongs to the address and not to the choice.
   */
  clearSelectedGif(): void {
    this.chosenGif.set(null);
  }

  isGifLoading(url: string): boolean {
    return this.loadingGifs().has(url);
  }

  addLoadingGif(url: string): void {
    // Makes a new set, as a signal compares by identity and wouldn't tell its readers of a change
    // inside the old one.
    if (!this.isGifLoading(url)) this.unfinishedGifs.update((urls) => new Set([...urls, url]));
  }

  removeLoadingGif(url: string): void {
    this.unfinishedGifs.update((urls) => new Set([...urls].filter((other) => other !== url)));
  }

  /** Fetches the picture before anything shows it. */
  preloadGif(url: string): Promise<void> {
    // The mark is removed after success and failure alike. A failure still rejects, so the caller
    // has to handle it.
    return new Promise<void>((resolve, reject) => {
      const picture = new Image();
      picture.onload = () => resolve();
      picture.onerror = () => reject(new Error('Failed to load GIF'));
      picture.src = url;
    }).finally(() => this.removeLoadingGif(url));
  }

  isGiphyAttachmentLoading(attachment: unknown): boolean {
    return typeof attachment === 'string' && isGifAddress(attachment) && this.isGifLoading(attachment);
  }
}
