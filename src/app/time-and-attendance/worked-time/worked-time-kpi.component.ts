import {
  ChangeDetectionStrategy,
  Component,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, SettingsService } from '@app/core';
import { CustomSelectComponent, CustomSelectOptionComponent } from '@app/ui/components';
import { Loaded, LoadedParts } from '@app/widgets';
import { MissingPartsComponent } from '@app/widgets/components';
import { NEVER } from 'rxjs';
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
    MissingPartsComponent,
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
        @for (period of periods.value(); track period.id) {
          <orvel-custom-select-option [key]="period.id" [value]="period.periodLabel" />
        }
      </orvel-custom-select>
    </header>
    <orvel-missing-parts [of]="parts" />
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

  readonly isMobile = input(false);

  /** Without any, the figures stay empty. */
  protected readonly periods = new Loaded(() => this.workedTimeService.getWorkedTimePeriods());
  protected readonly hasPeriods = computed(() => !!this.periods.value()?.length);
  protected readonly selectedPeriod = new FormControl<number | null>(null);
  private readonly periodId = toSignal(this.selectedPeriod.valueChanges, { initialValue: null });
  /** Those that the operator shows. */
  private readonly figures = FIGURES.map((figure) => ({ setting: null, highlight: false, ...figure }))
    .filter(({ setting }) => !setting || this.settingsService.isSettingEnabled(setting))
    .map(({ request, ...figure }) => ({
      ...figure,
      answer: new Loaded(() => {
        const id = this.periodId();
        return id === null ? NEVER : this.workedTimeService[request](id);
      }),
    }));
  protected readonly tiles = this.figures.map(({ answer, ...figure }) => ({
    ...figure,
    /** A figure stays until that of another period has come. */
    value: linkedSignal<number | null | undefined, number | null | undefined>({
      source: () => (answer.hasFailed() ? null : answer.value()),
      computation: (value, former) => (value === undefined ? former?.value : value),
    }),
  }));
  protected readonly parts = new LoadedParts([
    { name: 'kiv-staff.period', answer: this.periods },
    ...this.figures.map(({ answer, label }) => ({ name: label, answer })),
  ]);

  constructor() {
    // The select marks the value among its options, so they have to be there.
    afterRenderEffect(() => {
      const newest = this.periods.value()?.at(-1);
      if (newest) untracked(() => this.selectedPeriod.setValue(newest.id));
    });
    // What has been booked changes the figures.
    inject(EmployeeStatusService)
      .reloads$.pipe(takeUntilDestroyed())
      .subscribe(() => {
        if (this.periods.hasFailed()) this.periods.retry();
        for (const { answer } of this.figures) answer.reload();
      });
  }
}
