/*
 * Shows a button that opens and closes the picker's panel, which exists only while `showPicker` is
 * true. Emoji don't pass through this class: the subject it is given is handed down, and the emoji
 * tab writes into it. A chosen GIF comes up as an event and is stored in the connector service.
 * Key presses are caught at the host, so they are handled for the button and the panel alike.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { Subject } from 'rxjs';
import { GiphyGif } from './giphy.models';
import { PickerConnectorService } from './picker-connector.service';
import { PickerOverlayComponent } from './picker-overlay.component';

/** Opens the emoji and GIFs for a text. Chosen GIFs go to the `PickerConnectorService` of the screen around it. */
@Component({
  selector: 'orvel-picker-button',
  imports: [I18nPipe, OrvelIconComponent, PickerOverlayComponent],
  template: `
    <button
      #button
      type="button"
      class="hit-area"
      [attr.aria-label]="'chat.picker.tab.emoji-tab-label' | i18n"
      [attr.aria-expanded]="showPicker()"
      (click)="toggleEmojiPicker()"
    >
      <orvel-icon icon="face-high" />
    </button>
    @if (showPicker()) {
      <orvel-picker-overlay
        [emojiInput$]="emojiInput$()"
        [showGiphyPicker]="showGiphyPicker()"
        (clickOutside)="closePickerOverlay()"
        (gifSelected)="onGifSelected($event)"
      />
    }
  `,
  styles: `
    :host {
      --orvel-icon-font-size: 2.2rem;

      position: relative;
      display: block;
      width: 24px;
      height: 24px;
    }

    button {
      display: grid;
      place-items: center;
      width: 100%;
      height: 100%;
      border-radius: var(--orvel-radius-badge);
    }
  `,
  host: {
    '(keydown.enter)': '$event.stopPropagation()', // it would send the text around
    '(keydown.escape)': 'closeByKey($event)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PickerButtonComponent {
  /**
   * Without a subject the panel still opens, but a chosen emoji reaches no text.
   */
  readonly emojiInput$ = input<Subject<string>>();
  readonly showGiphyPicker = input(false);

  /**
   * Not provided in the root, so a component around this one has to provide it, even where no GIFs
   * are offered. Otherwise the button can't be created.
   */
  private readonly pickerConnectorService = inject(PickerConnectorService);
  private readonly button = viewChild.required<ElementRef<HTMLElement>>('button');
  protected readonly showPicker = signal(false);

  protected toggleEmojiPicker(): void {
    this.showPicker.update((isShown) => !isShown);
  }

  /**
   * Sets the state rather than toggling it. A click on the button while the panel is open may also
   * count as a click beside the panel, and closing twice must not open it again.
   */
  protected closePickerOverlay(): void {
    this.showPicker.set(false);
  }

  /**
   * Doesn't close the panel: the GIF tab asks for that in a second event, which arrives as
   * `clickOutside`. The focus moves to the button because the GIF that had it is about to
   * disappear.
   */
  protected onGifSelected(gif: GiphyGif): void {
    this.pickerConnectorService.setSelectedGif(gif);
    this.button().nativeElement.focus();
  }

  /** Closes the panel alone, not the drawer or dialog that it stands in. */
  protected closeByKey(press: Event): void {
    // With the panel closed, Escape goes on to whatever surrounds the button, such as a dialog
    // that closes by it.
    if (!this.showPicker()) return;
    press.stopPropagation();
    this.closePickerOverlay();
    this.button().nativeElement.focus();
  }
}
