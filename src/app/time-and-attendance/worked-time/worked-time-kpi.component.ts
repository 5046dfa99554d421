import {
  ChangeDetectionStrategy,
  Component,
  afterRenderEffect,
  computed,
  inject,
  input,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, SettingsService } from '@app/core';
import { CustomSelectComponent, CustomSelectOptionComponent } from '@app/ui/components';
import { distinctUntilChanged, filter, map, merge, retry, switchMap } from 'rxjs';
import { EmployeeStatusService } from '../clocking/employee-status.service';
import { KpiTileComponent } from './kpi-tile.component';
import { WorkedTimeService } from './worked-time.service';

const FIGURES = [
  {
    icon: 'clock',
    label: 'kiv-staff.worked-time-kpi.worked-time-hours',
    request: 'getWorkedTime',
  },
  {
    icon: 'contract',
    label: 'kiv-staff.worked-time-kpi.contracted-time-hours',
    request: 'getContractedTime',
    setting: 'showHiredTime',
  },
  {
    icon: 'wallet',
    label: 'kiv-staff.worked-time-kpi.accrued-time-hours',
    request: 'getAccruedTime',
    setting: 'showAccruedTime',
  },
  {
    icon: 'kpi-3',
    label: 'kiv-staff.worked-time-kpi.defect',
    request: 'getExceedDefectTime',
    setting: 'showExcessDefectTime',
    highlight: true,
  },
] as const;

/** What the employee has worked in a payroll period, beside what they should have. */
@Component({
  selector: 'orvel-worked-time-kpi',
  imports: [
    CustomSelectComponent,
    CustomSelectOptionComponent,
    I18nPipe,
    KpiTileComponent,
    ReactiveFormsModule,
  ],
  template: `
    <header [class.stacked]="isMobile()">
      <h2>{{ (isMobile() ? 'kiv-staff.period' : 'kiv-staff.overview') | i18n }}</h2>
      <orvel-custom-select
        placeholder="kiv-staff.period"
        [formControl]="selectedPeriod"
        [forcedUpdateAllowed]="true"
      >
        @for (period of periods(); track period.id) {
          <orvel-custom-select-option [key]="period.id" [value]="period.periodLabel" />
        }
      </orvel-custom-select>
    </header>
    <div class="tiles" tabindex="0">
      @for (tile of tiles; track tile.label) {
        <orvel-kpi-tile
          [icon]="tile.icon"
          [label]="tile.label"
          [value]="tile.value()"
          [highlight]="tile.highlight"
          [loading]="hasPeriods() && tile.value() === undefined"
        />
      }
    </div>
  `,
  styleUrl: './worked-time-kpi.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WorkedTimeKpiComponent {
  private readonly settingsService = inject(SettingsService);
  private readonly workedTimeService = inject(WorkedTimeService);
  private readonly reloads$ = inject(EmployeeStatusService).reloads$;

  readonly isMobile = input(false);

  /** Without any, the figures stay empty. */
  protected readonly periods = toSignal(
    this.workedTimeService.getWorkedTimePeriods().pipe(retry({ delay: () => this.reloads$ })),
  );
  protected readonly hasPeriods = computed(() => !!this.periods()?.length);
  protected readonly selectedPeriod = new FormControl<number | null>(null);
  /** Again with each reload of the page: what has been booked changes the figures. */
  private readonly periodId$ = merge(
    this.selectedPeriod.valueChanges.pipe(distinctUntilChanged()),
    this.reloads$.pipe(map(() => this.selectedPeriod.value)),
  ).pipe(filter((id) => id !== null));
  /** Those that the operator shows. A figure stays until that of another period has come. */
  protected readonly tiles = FIGURES.map((figure) => ({ setting: null, highlight: false, ...figure }))
    .filter(({ setting }) => !setting || this.settingsService.isSettingEnabled(setting))
    .map(({ request, ...figure }) => ({
      ...figure,
      value: toSignal(this.periodId$.pipe(switchMap((id) => this.workedTimeService[request](id)))),
    }));

  constructor() {
    // The select marks the value among its options, so they have to be there.
    afterRenderEffect(() => {
      const newest = this.periods()?.at(-1);
      if (newest) untracked(() => this.selectedPeriod.setValue(newest.id));
    });
  }
}
