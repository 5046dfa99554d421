/*
 * Draws the picker's panel with the emoji or the GIFs in it, depending on `activeTab`. Emoji go
 * straight into the given subject, while a chosen GIF is passed up to the parent. The panel can't
 * remove itself: each way of closing it ends in the `clickOutside` event, on which the parent
 * takes it away.
 */
import { ChangeDetectionStrategy, Component, OnInit, input, output, signal } from '@angular/core';
import { I18nPipe, hasBeenPainted, onStepBack } from '@app/core';
import { TabItem } from '@app/ui';
import { OrvelSpinnerComponent, TabsComponent } from '@app/ui/components';
import { Subject } from 'rxjs';
import { ClickOutsideDirective } from './click-outside.directive';
import { EmojiPickerComponent } from './emoji-picker.component';
import { GiphyPickerComponent } from './giphy-picker.component';
import { GiphyGif } from './giphy.models';
import { ViewportGuardDirective } from './viewport-guard.directive';

/**
 * The template compares with the text `'emoji'` and not with this enum, so a changed value has to
 * be changed there too.
 */
export enum PickerTab {
  Emoji = 'emoji',
  Gif = 'gif',
}

/**
 * The panel of the picker. It is there at once; what it shows is fetched with its first opening. Where that fails, it
 * doesn't offer to load the app anew: the text that the emoji are for would be lost.
 */
@Component({
  selector: 'orvel-picker-overlay',
  imports: [
    ClickOutsideDirective,
    EmojiPickerComponent,
    GiphyPickerComponent,
    I18nPipe,
    OrvelSpinnerComponent,
    TabsComponent,
    ViewportGuardDirective,
  ],
  template: `
    <div class="panel" orvelViewportGuard orvelClickOutside (clickOutside)="clickOutside.emit()">
      @if (hasBeenPainted()) {
        <header>
          <orvel-tabs [tabs]="tabs" [disableScrollIntoView]="true" (onSelectTab)="setActiveTab($event)" />
        </header>
        @if (activeTab() === 'emoji') {
          @defer (on immediate) {
            <orvel-emoji-picker [emojiInput$]="emojiInput$()" />
          } @placeholder {
            <orvel-spinner />
          } @error {
            <p role="alert">{{ 'common.error' | i18n }}</p>
          }
        } @else {
          @defer (on immediate) {
            <orvel-giphy-picker
              (closePickerContainer)="closeEmojiPicker()"
              (gifSelected)="gifSelected.emit($event)"
            />
          } @placeholder {
            <orvel-spinner />
          } @error {
            <p role="alert">{{ 'common.error' | i18n }}</p>
          }
        }
      }
    </div>
  `,
  styleUrl: './picker-overlay.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PickerOverlayComponent implements OnInit {
  readonly emojiInput$ = input<Subject<string>>();
  /**
   * Decides whether there are tabs to switch by. Without them `activeTab` keeps its first value,
   * and the panel shows emoji only.
   */
  readonly showGiphyPicker = input(false);
  readonly clickOutside = output();
  readonly gifSelected = output<GiphyGif>();

  protected tabs: TabItem[] = [];
  protected readonly activeTab = signal<string>(PickerTab.Emoji);
  /**
   * Until this signal is true the panel stays empty, and neither tab begins to load.
   */
  protected readonly hasBeenPainted = hasBeenPainted();

  constructor() {
    // Stepping back is treated like a click beside the panel, so the parent needs no handler of
    // its own for it.
    onStepBack(() => this.closeEmojiPicker());
  }

  ngOnInit(): void {
    // Inputs have no values yet in the constructor, hence the hook. It runs once: a later change
    // of the input neither adds nor removes tabs.
    if (this.showGiphyPicker()) this.initTabs();
  }

  /**
   * Any key other than `'emoji'` shows the GIFs, as the template has only these two branches.
   */
  protected setActiveTab(key: string): void {
    this.activeTab.set(key);
  }

  /**
   * Also called when the GIF tab wants to close. By then `gifSelected` has already been passed up.
   */
  protected closeEmojiPicker(): void {
    this.clickOutside.emit();
  }

  private initTabs(): void {
    this.tabs = [
      { key: PickerTab.Emoji, label: 'chat.picker.tab.emoji-tab-label', active: true },
      { key: PickerTab.Gif, label: 'chat.picker.tab.gif-tab-label', active: false },
    ];
  }
}
