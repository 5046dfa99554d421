import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CaptionPipe, I18nPipe } from '@app/core';
import { Tile } from '@app/tiles';
import { OrvelIconComponent } from '@app/ui/components';
import { KivTimeFormatPipe, Loaded } from '@app/widgets';
import { LoadingComponent } from '@app/widgets/components';
import { map } from 'rxjs';
import { ShiftMatesComponent } from '../shifts/shift-mates.component';
import { DailyCompliance } from './daily-compliance.mapper';
import { WorkedShiftDetailsService } from './worked-shift-details.service';
import { WorkedTimeService } from './worked-time.service';

const FIGURES: { icon: string; label: string; field: keyof Omit<DailyCompliance, 'businessDay'> }[] = [
  { icon: 'clock', label: 'kiv-staff.worked-time', field: 'totalComputableNetTime' },
  { icon: 'contract', label: 'kiv-staff.contracted-time', field: 'contractedTime' },
  { icon: 'wallet', label: 'kiv-staff.accrued-time', field: 'accruedTime' },
  { icon: 'kpi-1', label: 'kiv-staff.difference', field: 'deficiencyExcess' },
];

@Component({
  selector: 'orvel-worked-shift-details',
  imports: [
    CaptionPipe,
    I18nPipe,
    KivTimeFormatPipe,
    LoadingComponent,
    OrvelIconComponent,
    ShiftMatesComponent,
  ],
  templateUrl: './worked-shift-details.component.html',
  styleUrl: './worked-shift-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WorkedShiftDetailsComponent {
  private readonly workedShiftDetailsService = inject(WorkedShiftDetailsService);
  private readonly workedTimeService = inject(WorkedTimeService);

  readonly shift = input.required<Tile>();

  protected readonly figures = FIGURES;
  private readonly day = computed(() => this.shift().dueDate!.toDateString());
  protected readonly dailyCompliance = new Loaded(() =>
    this.workedTimeService.getDailyCompliance(this.day(), this.day()).pipe(map((days) => days.at(0) ?? null)),
  );
  protected readonly shiftMates = new Loaded(() => this.workedShiftDetailsService.getShiftMates(this.day()));
}
