/*
 * Keeps the address, the active tab and the loaded lists of the page in step. The tab in the
 * address arrives as an input, and computed signals derive from it the active tab, the column
 * layout and the marks in the tab bar. Choosing a tab goes through the router, so the address
 * stays the one source of the choice. Navigations marked with CHOSEN_TAB switch the tab without
 * loading; other completed ones close the request drawer and reload the active list. The services
 * provided here are shared with the child components and live as long as the page.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { GuardedPage, NotificationService, PlatformService, whenOutdated } from '@app/core';
import { PageWaitComponent, TabsComponent, TryAgainComponent, ViewHeaderComponent } from '@app/ui/components';
import { PageComponent } from '@app/widgets/components';
import { Observable, delay, filter, skip } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { RequestDrawersComponent } from '../requests/request-drawers.component';
import { RequestsComponent } from '../requests/requests.component';
import { RequestsService } from '../requests/requests.service';
import { ShiftReadingService } from '../shift-reading/shift-reading.service';
import { AssignedShiftsComponent } from './assigned-shifts.component';
import { KivStaffSATabType } from './kiv-staff-sa-tab-type';
import { ShiftFinderComponent } from './shift-finder.component';
import { ShiftsAndAbsencesService } from './shifts-and-absences.service';
import { UpcomingComponent } from './upcoming.component';

/** Narrower windows begin with the overview alone. */
const TWO_COLUMNS_WIDTH = 991;

/** Marks the ways of the tab bar, which have nothing loaded anew. */
const CHOSEN_TAB = 'chosen tab';

/** The employee's plan, what is on offer and what they have asked for. */
@Component({
  selector: 'orvel-shifts-and-absences',
  imports: [
    AssignedShiftsComponent,
    PageComponent,
    PageWaitComponent,
    RequestDrawersComponent,
    RequestsComponent,
    ShiftFinderComponent,
    TabsComponent,
    TryAgainComponent,
    UpcomingComponent,
    ViewHeaderComponent,
  ],
  providers: [RequestsService, ShiftReadingService, ShiftsAndAbsencesService],
  templateUrl: './shifts-and-absences.component.html',
  styleUrl: './shifts-and-absences.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftsAndAbsencesComponent implements GuardedPage {
  private readonly platformService = inject(PlatformService);
  private readonly router = inject(Router);
  private readonly shiftReading = inject(ShiftReadingService);
  protected readonly page = inject(ShiftsAndAbsencesService);
  protected readonly requests = inject(RequestsService);

  readonly tab = input<string>();

  protected readonly KivStaffSATabType = KivStaffSATabType;
  private readonly isMobile = this.platformService.isMobile;
  /**
   * The limit itself counts as wide: 990 is narrow, 991 is not.
   */
  private readonly isNarrow = computed(() => this.platformService.width() < TWO_COLUMNS_WIDTH);
  private readonly offeredTabs = computed(() =>
    [
      { key: KivStaffSATabType.Overview, label: 'kiv-staff.overview' },
      { key: KivStaffSATabType.Assigned, label: 'common.assigned' },
      { key: KivStaffSATabType.ShiftFinder, label: 'tile.shift-finder' },
      { key: KivStaffSATabType.Requests, label: 'common.requests' },
    ].filter(({ key }) => key !== KivStaffSATabType.Overview || this.isMobile()),
  );
  /**
   * Looked up among the offered tabs, so a missing or unknown key gives undefined, and so does
   * Overview where the platform isn't mobile.
   */
  private readonly chosenTab = computed(() => this.offeredTabs().find(({ key }) => key === this.tab())?.key);
  /**
   * Without a valid choice the width decides: 800 gives Overview, 1200 gives Assigned. Overview
   * can thus be active in a narrow window that isn't mobile, where the tab bar has no entry for it
   * and marks none as active.
   */
  protected readonly activeTab = computed(
    () => this.chosenTab() ?? (this.isNarrow() ? KivStaffSATabType.Overview : KivStaffSATabType.Assigned),
  );
  /**
   * A wide mobile window changes to one column only once a valid tab is in the address.
   */
  protected readonly hasOneColumn = computed(
    () => this.isNarrow() || (this.isMobile() && !!this.chosenTab()),
  );
  protected readonly tabs = computed(() =>
    this.offeredTabs().map((tab) => ({ ...tab, active: tab.key === this.activeTab() })),
  );

  /**
   * Required queries throw when read without a match, so reloadTab reads each of them only while
   * its own tab is active.
   */
  private readonly plan = viewChild.required(AssignedShiftsComponent);
  private readonly shiftFinder = viewChild.required(ShiftFinderComponent);

  constructor() {
    const notificationService = inject(NotificationService);
    // Depends on a boolean signal: a second failure while it is still true shows no further toast.
    effect(() => {
      if (this.page.hasFailed()) notificationService.showToast('error', 'common.error');
    });

    // Kept outside the effect to compare one run with the next. It is undefined at first, so
    // opening the page never counts as leaving a tab.
    let formerTab: KivStaffSATabType | undefined;
    effect(() => {
      const tab = this.activeTab();
      if (formerTab === KivStaffSATabType.Assigned && tab !== formerTab) {
        // Signals read while the modal opens must not become dependencies of this effect, or their
        // changes would run it again.
        untracked(() => this.shiftReading.showShiftConfirmationModal());
      }
      formerTab = tab;
    });

    // To the one that such a window begins with. A phone's keyboard and address bar change the height alone.
    toObservable(this.platformService.width)
      .pipe(skip(1))
      .subscribe(() => this.setActiveTab(null, true));

    whenOutdated().subscribe(() => this.reloadTab());
    // A notification leads to a tab whose list may be older than the notification.
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        skip(1), // the one that has opened the page
        filter(() => this.router.currentNavigation()?.extras.info !== CHOSEN_TAB),
        delay(0), // until the inputs know the new address
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        // The drawer belongs to the place that the user has just left. As takeUntilDestroyed
        // stands after the delay, a navigation still waiting there is dropped when the page is
        // destroyed.
        this.requests.closeDrawer();
        this.reloadTab();
      });
  }

  canLeave(): Observable<boolean> {
    return this.shiftReading.canLeave();
  }

  /**
   * Null takes the tab out of the address, which brings back the default for the width; merging
   * keeps the other query parameters. With replaceUrl the change adds no entry to the browser
   * history, as for a resized window.
   */
  protected setActiveTab(tab: string | null, replaceUrl = false): void {
    void this.router.navigate([], {
      queryParams: { tab },
      queryParamsHandling: 'merge',
      info: CHOSEN_TAB,
      replaceUrl,
    });
  }

  /**
   * The permission is undefined until it is known and is passed on as it is at the moment of the
   * click.
   */
  protected showDetails(tile: CalendarTile): void {
    this.requests.showDetails(tile, this.page.allowShiftMates());
  }

  /**
   * Reloads the list of the active tab alone. Overview has no branch, as UpcomingComponent listens
   * to whenOutdated itself.
   */
  private reloadTab(): void {
    const tab = this.activeTab();
    if (tab === KivStaffSATabType.Assigned) this.plan().parts.reload();
    if (tab === KivStaffSATabType.ShiftFinder) this.shiftFinder().proposals.reload();
    if (tab === KivStaffSATabType.Requests) this.requests.reload();
  }
}
