import { ChangeDetectionStrategy, Component, afterRenderEffect, inject, viewChildren } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { I18nPipe, MapperService } from '@app/core';
import { PageTitleService } from '@app/ui';
import { AccordionComponent, SkeletonComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import { Observable, forkJoin, skip, switchMap } from 'rxjs';
import { CalendarTile } from '../calendar/calendar-tile';
import { CalendarTileComponent } from '../calendar/calendar-tile.component';
import { KivStaffService } from '../kiv-staff.service';
import { MapperUtils } from '../mapper-utils';
import { ShiftProposalCalendarTileMapper } from '../shift-proposals/shift-proposal-calendar-tile.mapper';
import { ShiftProposalDrawerService } from '../shift-proposals/shift-proposal-drawer.service';
import { ShiftProposal } from '../shift-proposals/shift-proposal.mapper';

/** The shifts on offer, and those that were. */
@Component({
  selector: 'orvel-shift-finder',
  imports: [
    AccordionComponent,
    CalendarTileComponent,
    EmptyStateComponent,
    I18nPipe,
    LoadingComponent,
    SkeletonComponent,
  ],
  templateUrl: './shift-finder.component.html',
  styleUrls: ['../calendar/calendar-entries.scss', './weeks.scss', './shift-finder.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShiftFinderComponent {
  private readonly kivStaffService = inject(KivStaffService);
  private readonly mapper = inject(MapperService);
  private readonly mapperUtils = inject(MapperUtils);

  /** Those that wait for an answer, and all others. */
  readonly proposals = new Loaded(() =>
    this.kivStaffService
      .getShiftProposalByEmployeeId()
      .pipe(
        switchMap((proposals) =>
          forkJoin([
            this.toTiles(this.mapperUtils.filterCurrentShiftProposals(proposals), true),
            this.toTiles(this.mapperUtils.filterHistoricalShiftProposals(proposals), false),
          ]),
        ),
      ),
  );
  private readonly accordions = viewChildren(AccordionComponent);

  constructor() {
    inject(ShiftProposalDrawerService)
      .shiftProposalAction$.pipe(skip(1), takeUntilDestroyed()) // the first one was given before this visit
      .subscribe(() => this.proposals.reload());
    const pageTitle = inject(PageTitleService);
    afterRenderEffect(() => {
      this.proposals.value();
      void pageTitle.takeFocus(); // what had it may have been answered
    });
  }

  protected onAccordionOpened(opened: AccordionComponent): void {
    for (const accordion of this.accordions()) if (accordion !== opened) accordion.close();
  }

  private toTiles(proposals: ShiftProposal[], isCurrent: boolean): Observable<CalendarTile[]> {
    return this.mapper.mapArray(proposals, ShiftProposalCalendarTileMapper, isCurrent);
  }
}
