/*
 * Draws a job role as a card with its own template, not the shared tile layout, and leads to the
 * role's page below the list that shows it. The template reads the tile signal, so picture, title
 * and vacancy label follow a new tile. A vacancy counts only when hasVacancy is exactly true. The
 * favourite button stands beside the clickable body, not inside it, so a click on it does not
 * bubble into goToJobRoleDetails.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLink } from '@app/core';
import { Bookmark } from '@app/learning';
import { AccessibilityIds, TileBaseDirective, toBackgroundImage } from '@app/tiles';
import { OrvelIconComponent } from '@app/ui/components';
import { FavouriteButtonComponent, SubtileTypeComponent } from '@app/widgets/components';

/** A job role, and whether somebody is wanted for it. */
@Component({
  selector: 'orvel-tile-job-role',
  imports: [FavouriteButtonComponent, I18nPipe, OrvelIconComponent, SubtileTypeComponent],
  template: `
    @let role = tile();
    @let isAvailable = role.extras?.hasVacancy === true;
    <!-- eslint-disable-next-line @angular-eslint/template/click-events-have-key-events, @angular-eslint/template/interactive-supports-focus -- The frame around the card has the focus and turns the Enter key into a click here. -->
    <div class="body" [id]="triggerId" (click)="goToJobRoleDetails()">
      <div class="picture" [style.background-image]="backgroundStyleUrl()">
        @if (!hasImage()) {
          <orvel-icon icon="user-card" />
        }
      </div>
      <div class="details">
        <h3 class="two-lines" [title]="role.title">{{ role.title }}</h3>
        <orvel-subtile-type
          icon="user-card"
          [title]="(isAvailable ? 'tile.job-role-available' : 'tile.job-role') | i18n"
          [titleColor]="isAvailable ? 'success' : 'brand'"
        />
      </div>
    </div>
    @if (role.isFavourite !== undefined) {
      <orvel-favourite-button
        [isFav]="bookmark.isMarked()"
        [disabled]="bookmark.isChanging()"
        (setFavourite)="bookmark.toggle()"
      />
    }
  `,
  styles: `
    .body {
      display: flex;
      flex-direction: column;
      height: 100%;
    }

    .picture {
      --orvel-icon-font-size: 12rem;

      display: grid;
      flex: 0 1 180px;
      place-content: center;
      min-height: 0;
      overflow: hidden;
      background: var(--orvel-color-base-100) center / cover;
      color: var(--orvel-color-base-200);
    }

    .details {
      display: flex;
      flex: 1 0 auto;
      flex-direction: column;
      gap: var(--orvel-space-8);
      justify-content: space-between;
      padding: 12px 16px;
    }

    orvel-favourite-button {
      position: absolute;
      top: 12px;
      right: 12px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileJobRoleComponent extends TileBaseDirective {
  private readonly router = inject(Router);

  /** The list that shows the tile. */
  readonly navigationOption = input<NavigationLink>();

  /**
   * The clickable body carries this shared constant as its id, as the frame around the card has
   * the focus and turns Enter into a click there.
   */
  protected readonly triggerId = AccessibilityIds.masterTileTrigger;
  protected readonly backgroundStyleUrl = computed(() => toBackgroundImage(this.tile().imageUrl));
  /**
   * Takes the tile signal itself, not its present value, because an input has no value yet while
   * the fields are set up. The button appears only if isFavourite is defined; false still shows
   * it.
   */
  protected readonly bookmark = new Bookmark(this.tile, () => 'job_role');

  protected async goToJobRoleDetails(): Promise<void> {
    const { id, slugTitle } = this.tile();
    // Without a navigation option, or with an empty link, a click does nothing. With the link
    // /team, role 4 and slug chef the address is /team/career/job-roles/4/chef.
    const list = this.navigationOption()?.link;
    if (list) await this.router.navigateByUrl(`${list}/career/job-roles/${id}/${slugTitle}`);
  }
}
