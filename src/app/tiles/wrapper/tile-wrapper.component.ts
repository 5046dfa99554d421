import { NgComponentOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  signal,
} from '@angular/core';
import { I18nService, NavigationLink, nearWindow } from '@app/core';
import { TryAgainComponent } from '@app/ui/components';
import { AccessibilityIds } from '../model/accessibility-ids';
import { isStatus } from '../model/status-words';
import { Tile } from '../model/tile';
import { LEARNING_TILE_TYPES, SCHEDULE_TILE_TYPES } from '../model/tile-types';
import { GridLayoutComponent } from '../rows/grid-layout.component';
import { TileCardsService } from './tile-cards.service';
import { TileCard } from './tile-cards.token';

/** The frame of a tile, with the card for its kind of item. Without a tile it frames what the screen puts inside. */
@Component({
  selector: 'orvel-tile-wrapper',
  imports: [NgComponentOutlet, TryAgainComponent],
  templateUrl: './tile-wrapper.component.html',
  styleUrl: './tile-wrapper.component.scss',
  host: { '[attr.role]': "grid?.layoutDirection() === 'grid' ? 'listitem' : null" },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileWrapperComponent {
  private readonly cardsService = inject(TileCardsService);
  private readonly i18nService = inject(I18nService);
  private readonly view = inject(ChangeDetectorRef);

  protected readonly grid = inject(GridLayoutComponent, { optional: true });

  readonly tile = input<Tile>();
  /** For screens that draw this kind of item in their own way. */
  readonly ownCard = input<TileCard>();
  readonly isBordered = input(false);
  readonly isRead = input(false);
  readonly isLocked = input(false);
  readonly isStripped = input(false);
  readonly isNoEffects = input(false);

  // Handed on to the cards that ask for them.
  readonly showButtons = input(false);
  readonly navigationOption = input<NavigationLink>();
  readonly collectionTitle = input<string>();
  readonly allowNavigation = input(true);
  readonly forcedNavigation = input(false);

  private readonly cards = this.cardsService.cards;
  /** Until the window is near there is only the title: most tiles of a list are never looked at. */
  protected readonly isDrawn = signal(false);
  protected readonly hasFailed = computed(() => this.isDrawn() && !this.ownCard() && !this.cards());
  /** Where the Enter key went down. */
  protected pressed: EventTarget | null = null;

  protected readonly card = computed(() => {
    const { type, feedItemType, isBooking } = this.tile() ?? {};
    const kind = type === 'training-session' && isBooking ? 'training-session-booking' : type;
    return this.ownCard() ?? this.cards()?.[kind ?? feedItemType ?? ''];
  });

  protected readonly cardInputs = computed(() => {
    const { tileInput = 'tile', inputs = [] } = this.card() ?? {};
    return { [tileInput]: this.tile(), ...Object.fromEntries(inputs.map((name) => [name, this[name]()])) };
  });

  protected readonly isBorderedTile = computed(() => {
    const { type = '', imageUrl } = this.tile() ?? {};
    return (LEARNING_TILE_TYPES.includes(type) && !imageUrl) || SCHEDULE_TILE_TYPES.includes(type);
  });

  protected readonly isStatusRead = computed(() =>
    isStatus(this.tile()?.status, 'noticeboard.read-status-value', this.i18nService),
  );

  protected readonly isStrippedTile = computed(() => {
    const { type, isBooking, status } = this.tile() ?? {};
    const waitingList = 'training-session-bookings.waiting-list-status-value';
    return type === 'training-session' && !!isBooking && isStatus(status, waitingList, this.i18nService);
  });

  protected readonly collectionItemStatus = computed(() => {
    const { isLocked, statusValue } = this.tile() ?? {};
    if (isLocked) return 'locked';
    return statusValue?.toLowerCase() === 'complete' ? 'complete' : 'incomplete';
  });

  protected readonly isLink = computed(() => {
    const [card, tile] = [this.card(), this.tile()];
    // What the screen puts inside names itself.
    const hasName = !tile || (this.isDrawn() ? !!card : !!tile.title);
    const hasOnlyButtons = this.showButtons() || card?.hasOnlyButtons;
    const opens = this.allowNavigation() || !!card?.staysOnPage;
    return hasName && !hasOnlyButtons && opens && !this.isLocked();
  });

  constructor() {
    void nearWindow(inject<ElementRef<Element>>(ElementRef).nativeElement).then(() => this.draw());
  }

  /** Only for a press that began here: the one that closed a drawer ends on the tile that had opened it. */
  protected showActiveTab(release: Event): void {
    const isWholePress = release.target === this.pressed;
    this.pressed = null;
    if (isWholePress) void this.open(release);
  }

  /** For what reaches the box itself: the Enter key, a click by a screen reader, a tap on the edge. */
  protected async open({ target, currentTarget }: Event): Promise<void> {
    if (target !== currentTarget || this.isLocked()) return;
    if (!this.isDrawn()) await this.draw(); // screen readers open what is out of sight, too
    const trigger = `[id="${AccessibilityIds.masterTileTrigger}"]`;
    (target as Element).querySelector<HTMLElement>(trigger)?.click();
  }

  private async draw(): Promise<void> {
    await this.cardsService.load();
    this.isDrawn.set(true);
    this.view.detectChanges(); // in the turn of this tile, not together with the next ones
  }
}
