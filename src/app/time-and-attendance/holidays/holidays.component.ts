import {
  ChangeDetectionStrategy,
  Component,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
} from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, I18nService } from '@app/core';
import { CustomSelectComponent, CustomSelectOptionComponent, SkeletonComponent } from '@app/ui/components';
import { PluralizePipe } from '@app/widgets';
import { EmptyStateComponent } from '@app/widgets/components';
import { HolidayMonthData, HolidayOverviewData } from './holiday-figures';
import { MonthProgressBarComponent } from './month-progress-bar.component';

export enum HolidaysViewType {
  Overview = 'Overview',
  PerMonth = 'Per month',
}

/** The employee's holidays of a period, altogether or month by month. */
@Component({
  selector: 'orvel-holidays',
  imports: [
    CustomSelectComponent,
    CustomSelectOptionComponent,
    EmptyStateComponent,
    I18nPipe,
    MonthProgressBarComponent,
    PluralizePipe,
    ReactiveFormsModule,
    SkeletonComponent,
  ],
  templateUrl: './holidays.component.html',
  styleUrls: ['./holiday-kinds.scss', './holidays.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HolidaysComponent {
  private readonly i18n = inject(I18nService);

  readonly perMonthData = input.required<readonly HolidayMonthData[]>();
  readonly overview = input<HolidayOverviewData>();
  readonly onRetry = output();
  readonly selectedHolidayType = output<{ key: HolidaysViewType; label: string }>();

  protected readonly HolidaysViewType = HolidaysViewType;
  protected readonly viewOptions = [
    { key: HolidaysViewType.Overview, label: this.i18n.translate('kiv-staff.overview') },
    { key: HolidaysViewType.PerMonth, label: this.i18n.translate('kiv-staff.per-month') },
  ];
  protected readonly view = signal(HolidaysViewType.Overview);
  protected readonly viewControl = new FormControl(
    { value: this.view(), disabled: true },
    { nonNullable: true },
  );
  /** The last one that there was: the card loads only once. */
  protected readonly figures = linkedSignal<HolidayOverviewData | undefined, HolidayOverviewData | undefined>(
    {
      source: this.overview,
      computation: (overview, former) => overview ?? former?.value,
    },
  );

  constructor() {
    effect(() => {
      if (this.figures()) this.viewControl.enable({ emitEvent: false });
    });
    this.viewControl.valueChanges.subscribe((view) => this.onSelectHolidayType(view));
  }

  private onSelectHolidayType(view: HolidaysViewType): void {
    this.view.set(view);
    this.selectedHolidayType.emit(this.viewOptions.find(({ key }) => key === view)!);
  }
}
