/*
 * Draws one tile as a row and turns a tap on it into a navigation or, for surveys, a drawer over
 * the page. What the row shows is computed from its inputs. A tap goes through `goToDetails`,
 * which takes the address from `handleRouteUrl` unless `cancelNavigation` is set. That address
 * depends on the tile's type and mostly begins with the `link` of `navigationOption`.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router, UrlTree } from '@angular/router';
import { I18nService, NavigationLink, NavigationLinks } from '@app/core';
import { LearningItemService } from '@app/learning';
import { CompanyService, SurveyType } from '@app/surveys';
import { LearningResourceTypeIcon, Tile, detailAddress, detailTypeIcons, isCompletedTile } from '@app/tiles';
import { BadgeType } from '@app/ui';
import { BadgeComponent, OrvelIconComponent, ProgressBarComponent } from '@app/ui/components';
import { isInProgress } from './build-schedule';

/**
 * The names below the spread win over the same ones in `detailTypeIcons`. A type found in neither
 * has no icon.
 */
const ICONS: Readonly<Record<string, string | undefined>> = {
  ...detailTypeIcons,
  survey: 'double-check',
  noticeboard: 'book',
  'external-training': 'users-3',
  'training-session': 'users-3',
  goal: 'target',
  collection: 'templates',
};

/** Something to learn or to answer, as a row of its day. */
@Component({
  selector: 'orvel-schedule-master-tile',
  imports: [BadgeComponent, OrvelIconComponent, ProgressBarComponent],
  templateUrl: './schedule-master-tile.component.html',
  styleUrl: './schedule-master-tile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ScheduleMasterTileComponent {
  private readonly companyService = inject(CompanyService);
  private readonly i18n = inject(I18nService);
  private readonly learningItemService = inject(LearningItemService);
  private readonly router = inject(Router);

  readonly tile = input.required<Tile>();
  /** The screen that shows the entry: detail addresses begin with its `link`. */
  readonly navigationOption = input<NavigationLink>(NavigationLinks.Schedule);
  /** Set where a collection lists the entry. */
  readonly collectionTitle = input<string>();
  /** Whether a tap opens the entry over the page. */
  readonly cancelNavigation = input(false);
  /** The day that the entry stands on. */
  readonly calendarDate = input<Date>();

  protected readonly isInProgress = computed(() => isInProgress(this.tile(), this.calendarDate()));
  protected readonly isCompleted = computed(() => isCompletedTile(this.tile(), this.i18n));
  /**
   * The learning type decides where there is one, and `type` is only looked up without it.
   */
  protected readonly tileTypeIcon = computed(() => {
    const { learningType, type = '' } = this.tile();
    return learningType ? LearningResourceTypeIcon[learningType] : ICONS[type];
  });
  /**
   * Overdue comes first, but only until the tile is completed: one that is booked, overdue and
   * incomplete says overdue, and once completed it says booked.
   */
  protected readonly getBadge = computed(() => {
    const { isBooking, isOverdue } = this.tile();
    if (isOverdue && !this.isCompleted()) return BadgeType.Overdue;
    return isBooking ? BadgeType.Booked : BadgeType.Status;
  });

  /**
   * With `cancelNavigation` a tap does something for surveys alone: a workbook then leaves the
   * page as it is.
   */
  protected async goToDetails(): Promise<void> {
    if (this.cancelNavigation()) return this.handleOnClickAction();
    const { type } = this.tile();
    // These two types have no address of their own below, so the item is handed over here before
    // the page's own address is opened.
    if (type === 'module' || type === 'competence')
      this.learningItemService.initialDataSrc$.next(this.tile());
    await this.router.navigateByUrl(this.handleRouteUrl());
  }

  private handleOnClickAction(): void {
    const { id, type } = this.tile();
    if (type === 'survey') this.companyService.openSurveyDrawer(id!, SurveyType.Survey);
  }

  /**
   * Gives a plain string where no query is needed, and a `UrlTree` where `detailAddress` adds one.
   * `navigateByUrl` takes both.
   */
  private handleRouteUrl(): string | UrlTree {
    const { id, isBooking, slugTitle, type } = this.tile();
    const { link } = this.navigationOption();
    switch (type) {
      case 'appraisal':
      case 'workbook':
        return detailAddress(this.router, `${link}/${type}s/${id}/${slugTitle}`, this.getCollection());
      case 'noticeboard':
      case 'collection':
        return `${link}/${type}s/${id}/${slugTitle}`;
      case 'external-training':
        return `${link}/external-training/${id}/${slugTitle}`;
      case 'training-session':
        // Only a booking follows the screen it is shown on. The session itself is always found
        // below the schedule, also when a collection lists it.
        return isBooking
          ? `${link}/training-session-booking/${id}/${slugTitle}`
          : `${NavigationLinks.Schedule.link}/training-session/${id}/${slugTitle}`;
      case 'goal':
        return this.goToGoalDetails();
      default:
        // Modules, competences and types that aren't known here lead to the screen's own address.
        return link!;
    }
  }

  private goToGoalDetails(): UrlTree {
    const { id, title } = this.tile();
    const { link, name } = this.navigationOption();
    // Outside the goals screen the address carries the title only, without the collection.
    if (name !== NavigationLinks.Goals.name)
      return detailAddress(this.router, `${link}/goals/${id}`, { title });
    // The goals screen has `/career/goals` as its link, so goal 7 is at `/career/goals/7`, and at
    // `/career/goals/goals/7` when it comes from a collection.
    const path = this.collectionTitle() ? `${link}/goals/${id}` : `${link}/${id}`;
    return detailAddress(this.router, path, { title, ...this.getCollection() });
  }

  /** What the page of an item needs to lead back to its collection. */
  private getCollection(): Record<string, string> {
    // The current address is read at the tap, before the navigation replaces it. Without a title
    // nothing is added to the query.
    const collectionTitle = this.collectionTitle();
    return collectionTitle ? { collectionTitle, previousUrl: this.router.url } : {};
  }
}
