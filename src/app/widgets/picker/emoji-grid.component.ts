/*
 * Shows a long list of emoji in steps. It starts with none drawn and a placeholder as high as the
 * missing lines. After a render, an effect waits until that placeholder is near the window, then
 * raises the count by 27, which renders more and runs the effect again until nothing is missing.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  input,
  linkedSignal,
  output,
  viewChild,
} from '@angular/core';
import { nearWindow } from '@app/core';
import { CompressedEmojiData } from '@ctrl/ngx-emoji-mart/ngx-emoji';

export const PER_LINE = 9;
const DRAWN_AT_ONCE = 3 * PER_LINE;

/** Draws a few lines at a time, those in sight first: each emoji takes a phone as long as a line of text. */
@Component({
  selector: 'orvel-emoji-grid',
  template: `
    <div class="emojis">
      @for (emoji of drawnEmojis(); track emoji.shortName) {
        <button type="button" [title]="emoji.name" (click)="chosen.emit(emoji)">{{ toText(emoji) }}</button>
      }
      @if (missingLines(); as lines) {
        <div #rest class="rest" [style.--lines]="lines"></div>
      }
    </div>
  `,
  styleUrl: './emojis.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EmojiGridComponent {
  readonly emojis = input.required<CompressedEmojiData[]>();
  readonly chosen = output<CompressedEmojiData>();

  /**
   * Falls back to 0 with each new list, so a long list drawn before doesn't make the next one draw
   * at once.
   */
  private readonly drawnCount = linkedSignal({ source: this.emojis, computation: () => 0 });
  protected readonly drawnEmojis = computed(() => this.emojis().slice(0, this.drawnCount()));
  /**
   * With 100 emoji and 27 drawn, 73 / 9 gives 8.1 and so 9 lines. At 0 the template drops the
   * placeholder, which ends the steps.
   */
  protected readonly missingLines = computed(() =>
    Math.ceil((this.emojis().length - this.drawnEmojis().length) / PER_LINE),
  );
  protected readonly toText = toText;

  private readonly rest = viewChild<ElementRef<HTMLElement>>('rest');

  constructor() {
    afterRenderEffect((onCleanup) => {
      const rest = this.rest()?.nativeElement;
      // Read before the early return and outside the promise, so that the effect depends on it.
      // The placeholder stays the same element between steps, and only the new count starts the
      // next one.
      const count = this.drawnCount() + DRAWN_AT_ONCE;
      if (!rest) return;
      // A wait begun for an earlier list or count must not set the count of the present one.
      let isOutdated = false;
      onCleanup(() => (isOutdated = true));
      void nearWindow(rest).then(() => isOutdated || this.drawnCount.set(count));
    });
  }
}

/** What the device draws as the emoji. */
export function toText({ unified }: CompressedEmojiData): string {
  // `1f44d` becomes 👍. Codes joined by hyphens become several code points that are drawn as one
  // sign.
  return String.fromCodePoint(...unified.split('-').map((code) => parseInt(code, 16)));
}
