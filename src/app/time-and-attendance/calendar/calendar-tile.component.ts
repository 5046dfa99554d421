/*
 * Shows one calendar entry and decides where a tap on it leads. The entry and the host's
 * permission to navigate settle both the badge and the way out: the page of shifts and absences,
 * the host through the output, or the proposal drawer through its service.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLinks } from '@app/core';
import { BadgeType } from '@app/ui';
import { BadgeComponent, OrvelIconComponent, PillComponent } from '@app/ui/components';
import { JobComponent } from '@app/widgets/components';
import { ShiftProposalDrawerService } from '../shift-proposals/shift-proposal-drawer.service';
import { CalendarTile } from './calendar-tile';

/** One entry of a day, as a row. Its colours are those of the box that the host puts it into. */
@Component({
  selector: 'orvel-calendar-tile',
  imports: [BadgeComponent, I18nPipe, JobComponent, OrvelIconComponent, PillComponent],
  templateUrl: './calendar-tile.component.html',
  styleUrl: './calendar-tile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CalendarTileComponent {
  private readonly router = inject(Router);
  private readonly shiftProposalDrawerService = inject(ShiftProposalDrawerService);

  readonly tile = input.required<CalendarTile>();
  /** Whether a tap may lead to the page of shifts and absences. */
  readonly allowNavigation = input(false);
  /** The host opens the entry. */
  readonly selectedShift = output();

  protected readonly BadgeType = BadgeType;
  /**
   * Leaves the state out for assigned shifts and current proposals. States about seeing are the
   * exception: an assigned shift with BadgeType.Viewed keeps its badge, one with
   * BadgeType.Assigned gets None.
   */
  protected readonly mark = computed(() => {
    const { type, state = BadgeType.None, isCurrent } = this.tile();
    const isKnown = type === 'assigned-shift' || (type === 'shift-proposal' && isCurrent);
    const isAboutSeeing = state === BadgeType.Viewed || state === BadgeType.MarkAsReviewed;
    return isKnown && !isAboutSeeing ? BadgeType.None : state;
  });

  protected select(): void {
    const { type, acceptedState } = this.tile();
    const isProposal = type === 'shift-proposal';
    // Proposals and entries with an acceptedState stay on the page even where navigation is
    // allowed, and fall through to the host.
    if (this.allowNavigation() && !isProposal && !acceptedState) {
      void this.router.navigateByUrl(NavigationLinks.KivShiftsAndAbsences.link);
    } else if (this.allowNavigation() || !isProposal) {
      this.selectedShift.emit();
    } else {
      // Only a proposal comes here, and only where navigation is not allowed.
      this.shiftProposalDrawerService.shiftFinderProposal(this.tile());
    }
  }
}
