/*
 * Decides from the start and end dates whether a challenge can be played, and which label and
 * countdown the tile shows. The computed signals read the clock, which is no signal, so they are
 * renewed when the tile changes and not as time passes.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { NavigationLinks, isAfter, startOfDay } from '@app/core';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

const DAY_MS = 86_400_000;

/** A challenge opens on its leaderboard, once it has started. */
@Component({
  selector: 'orvel-tile-challenge',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileChallengeComponent extends MasterTileComponent {
  override readonly tileIcon = 'trophy';

  override readonly isChallengeAvailable = computed(() => this.hasStarted());
  /**
   * A score of 0 counts like none and gives "play now".
   */
  override readonly challengeTileStatusText = computed(() => {
    const playKey = this.tile().score ? 'challenge.badge.play-again' : 'challenge.badge.play-now';
    return this.i18nService.translate(this.isChallengeAvailable() ? playKey : 'common.unavailable');
  });
  /**
   * Needed because the day count below has no sign: a challenge that ended two days ago would
   * otherwise show as two days left.
   */
  override readonly showChallengeCountdown = computed(() => {
    const { challengeEndDate } = this.tile();
    return !!challengeEndDate && !isAfter(new Date(), challengeEndDate);
  });
  /**
   * Rounding also evens out days of 23 or 25 hours when the clocks change: 23 / 24 is 0.96 and
   * still counts as 1.
   */
  override readonly challengeCountdown = computed(() => diffDays(this.tile().challengeEndDate));
  override readonly challengeAvailableCountdown = computed(() => diffDays(this.tile().challengeStartDate));

  /** Looks at the clock again: the card may have been on the screen since before the start. */
  override async goToDetails(): Promise<void> {
    if (!this.hasStarted()) return;
    await this.router.navigateByUrl(
      `${NavigationLinks.Challenges.link}?challengeLeaderboardId=${this.tile().id}`,
    );
  }

  /**
   * No start date means it has always been open, and the exact moment of the start already counts.
   */
  private hasStarted(): boolean {
    const { challengeStartDate } = this.tile();
    return !challengeStartDate || !isAfter(challengeStartDate, new Date());
  }
}

/** Whole days from the start of today, rounded. */
const diffDays = (date?: Date | null): number | undefined =>
  date ? Math.round(Math.abs(date.getTime() - startOfDay(new Date()).getTime()) / DAY_MS) : undefined;
