import { Directive, Signal, computed, inject, input, signal } from '@angular/core';
import { Router } from '@angular/router';
import { I18nService, NavigationLink, OutsideAddressService, isSameDay } from '@app/core';
import { BadgeType } from '@app/ui';
import { AccessibilityIds } from '../model/accessibility-ids';
import { TileBookmark } from '../model/tile-bookmark';
import { toBackgroundImage } from '../model/background-image';
import { detailAddress } from '../model/detail-address';
import { LearningResourceTypeIcon } from '../model/learning-vocabulary';
import { isCompletedTile, isStatus } from '../model/status-words';
import { TileBaseDirective } from '../model/tile-base.directive';

/** What most cards have in common, for their layout to show. */
@Directive()
export abstract class MasterTileDirective extends TileBaseDirective {
  protected readonly router = inject(Router);
  protected readonly i18nService = inject(I18nService);
  private readonly outsideAddressService = inject(OutsideAddressService);

  /** The screen that lists the tile: detail addresses begin with its `link`. */
  readonly navigationOption = input<NavigationLink>();
  /** Set where a collection lists the tile. */
  readonly collectionTitle = input<string>();

  readonly accessibilityIds = AccessibilityIds;
  readonly badge = BadgeType;

  // What cards change.
  readonly tileIcon: string = 'user';
  readonly customTranslationKey?: string;
  readonly bookmark?: TileBookmark;
  readonly description = computed(() => this.tile().description);
  readonly isDefaultTheme: Signal<boolean | undefined> = signal(false);
  readonly challengeTileStatusText: Signal<string> = signal('');
  readonly challengeCountdown: Signal<number | undefined> = signal(undefined);
  readonly showChallengeCountdown: Signal<boolean> = signal(false);
  readonly isChallengeAvailable: Signal<boolean> = signal(false);
  readonly challengeAvailableCountdown: Signal<number | undefined> = signal(undefined);

  readonly isEmpty = computed(() => {
    const { type, noHolidays, notShift } = this.tile();
    return !!(
      (type === 'kiv-staff-next-holiday' && noHolidays) ||
      (type === 'kiv-staff-next-shift' && notShift)
    );
  });
  readonly isCompleted = computed(() => isCompletedTile(this.tile(), this.i18nService));
  readonly isIncomplete = computed(() => {
    const { status, statusValue } = this.tile();
    return isStatus(statusValue || status, 'common.incomplete', this.i18nService);
  });
  readonly showDueDate = computed(() => !!this.tile().dueDate);
  readonly hasDownload = computed(() => this.tile().type === 'kiv-staff-document');
  readonly backgroundStyleUrl = computed(() => toBackgroundImage(this.tile().imageUrl));

  get tileTypeIcon(): string | undefined {
    const { learningType } = this.tile();
    return learningType ? LearningResourceTypeIcon[learningType] : this.tileIcon;
  }

  readonly isSameDay = computed(() => {
    const { startDate, endDate } = this.tile().extras ?? {};
    return !!startDate && !!endDate && isSameDay(startDate, endDate);
  });

  /** A time is set unless both ends are midnight. */
  readonly isTimeSet = computed(() => {
    const { startDate, endDate } = this.tile().extras ?? {};
    return !!startDate && (hasTime(startDate) || !endDate || hasTime(endDate));
  });

  getTypeTitle(): string {
    const { learningType, type } = this.tile();
    return this.i18nService.translateKnown(this.customTranslationKey ?? `tile.${learningType || type}`);
  }

  /** A tap on the card, also by the Enter key. */
  async goToDetails(): Promise<void> {
    await this.router.navigateByUrl('/');
  }

  /** The item's page lies below its list. Opened from a collection, it learns the way back. */
  protected async openBelowList(path: string, values: Record<string, string> = {}): Promise<void> {
    const list = this.navigationOption()?.link;
    if (!list) return;
    const collectionTitle = this.collectionTitle();
    const origin = collectionTitle && { previousUrl: this.router.url, collectionTitle };
    const address = detailAddress(this.router, list + path, { ...values, ...(origin || {}) });
    await this.router.navigateByUrl(address);
  }

  showComplianceUpdates(): void {
    // Only the card of the compliance procedures has any.
  }

  async goToExternalUrl(): Promise<void> {
    await this.outsideAddressService.open(this.tile().url);
  }
}

const hasTime = (date: Date) => !!(date.getHours() || date.getMinutes() || date.getSeconds());
