import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DetailsDrawerComponent, OrvelSpinnerComponent, TryAgainComponent } from '@app/ui/components';
import { OrvelDateDayMonthPipe } from '@app/widgets';
import { WorkedShiftDetailsComponent } from './worked-shift-details.component';
import { WorkedShiftDetailsService } from './worked-shift-details.service';

/** A worked day: where and when, its figures, and the colleagues of that day. */
@Component({
  selector: 'orvel-worked-shift-details-drawer',
  imports: [
    DetailsDrawerComponent,
    OrvelDateDayMonthPipe,
    OrvelSpinnerComponent,
    TryAgainComponent,
    WorkedShiftDetailsComponent,
  ],
  template: `
    @if (shift(); as shift) {
      <orvel-details-drawer
        [title]="(shift.dueDate | orvelDateDayMonth: 'EEEE d MMMM, yyyy') ?? ''"
        (onClose)="workedShiftDetailsService.closeDrawer()"
      >
        @defer (on immediate) {
          <orvel-worked-shift-details [shift]="shift" />
        } @placeholder {
          <orvel-spinner />
        } @error {
          <orvel-try-again />
        }
      </orvel-details-drawer>
    }
  `,
  styleUrl: '../../../styles/drawer-wait.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WorkedShiftDetailsDrawerComponent {
  protected readonly workedShiftDetailsService = inject(WorkedShiftDetailsService);
  protected readonly shift = this.workedShiftDetailsService.shiftDetailsSignal;
}
