import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import {
  AppEventType,
  EventNotifierService,
  I18nPipe,
  I18nService,
  LearningSection,
  NavigationLinks,
  NotificationService,
  SessionOverError,
  SettingsService,
  whenOutdated,
} from '@app/core';
import { TilesService } from '@app/tile-lists';
import { Tile } from '@app/tiles';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import { SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent } from '@app/widgets/components';
import { EMPTY, Observable, catchError, map, merge, skip, tap, throwError, timer } from 'rxjs';
import { CommonFiltersService } from '../../filters/common-filters.service';
import { CommonListComponent } from '../common-list.component';
import { injectListRoute } from '../list-route';
import { TileGroupComponent } from '../tile-group.component';
import { toStatusProgressItems } from './status-progress';
import { StatusProgressBarComponent } from './status-progress-bar.component';

/** How long the tiles of quick services wait for those of slow ones: shown one by one, they would jump about. */
const PATIENCE_MS = 1000;

/** Something in the list may be done now. */
const CHANGES = [
  AppEventType.UpdateRequiredModule,
  AppEventType.SurveyCompleted,
  AppEventType.BookingUpdated,
];

/** What the user has to do. */
@Component({
  selector: 'orvel-required',
  imports: [
    CommonListComponent,
    EmptyStateComponent,
    I18nPipe,
    SkeletonComponent,
    StatusProgressBarComponent,
    TileGroupComponent,
  ],
  templateUrl: './required.component.html',
  styles: `
    orvel-status-progress-bar {
      margin-bottom: 24px;
    }

    /* Its room is there before, or the tiles would jump. */
    .awaited {
      visibility: hidden;
    }

    @media (width < 672px) {
      orvel-status-progress-bar {
        max-width: var(--orvel-tile-width);
        margin-inline: auto;
      }
    }
  `,
  providers: [CommonFiltersService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RequiredComponent {
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly route = injectListRoute(LearningSection.Required);
  private readonly tilesService = inject(TilesService);
  protected readonly filters = inject(CommonFiltersService);

  protected readonly activeTab = this.route.activeTab;
  protected readonly navigationOption = NavigationLinks.Required;
  protected readonly requiredByYou = new Loaded(() => this.getRequiredByYou());
  /** Whether every service has sent its tiles. */
  protected readonly isComplete = signal(false);
  private readonly hasWaited = toSignal(timer(PATIENCE_MS).pipe(map(() => true)));
  protected readonly hasTiles = computed(
    () =>
      !!this.requiredByYou.value()?.length &&
      (this.isComplete() || this.hasWaited() || !this.requiredByYou.isLoading()),
  );
  protected readonly progressBarEnabled = this.activeTab === LearningSection.Required;
  protected readonly tileStatusProgressItems = computed(() =>
    toStatusProgressItems(this.requiredByYou.value() ?? [], this.i18n),
  );

  constructor() {
    this.filters.tiles = this.requiredByYou.value;
    void inject(SettingsService).setFeatureTab(this.activeTab);
    merge(
      inject(EventNotifierService).on(...CHANGES),
      inject(ShiftProposalDrawerService).shiftProposalAction$.pipe(skip(1)),
      whenOutdated(),
    )
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.initRequiredByYou());
  }

  protected initRequiredByYou(): void {
    this.requiredByYou.reload();
  }

  /**
   * Only the home area shows tiles of many services. One that fails costs the list only its own tiles; without any, the
   * list has failed.
   */
  private getRequiredByYou(): Observable<Tile[]> {
    const isInHomeArea = this.activeTab === LearningSection.HomeRequired;
    let rest: Tile[] = [];
    return (isInHomeArea ? this.tilesService.getRequired() : this.tilesService.getRequiredLearning()).pipe(
      map((tiles) => tiles.filter(this.route.isAllowed)),
      tap({ next: (tiles) => (rest = tiles), complete: () => this.isComplete.set(true) }),
      catchError((failure: unknown) => {
        if (!rest.length || failure instanceof SessionOverError) return throwError(() => failure);
        this.reportMissingTiles();
        return EMPTY;
      }),
    );
  }

  /** The end of the list, which says so too, may be out of sight. */
  private reportMissingTiles(): void {
    this.isComplete.set(false);
    this.notificationService.showToast('error', 'common.error');
  }
}
