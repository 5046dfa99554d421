import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, NavigationLinks, PlatformService, SettingsService } from '@app/core';
import { TileWrapperComponent } from '@app/tiles/components';
import {
  ChatButtonComponent,
  HeaderActionsComponent,
  OrvelIconComponent,
  OrvelSpinnerComponent,
  SkeletonComponent,
  TabsComponent,
  TryAgainComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { EmptyStateComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { ClockingService } from '../attendance/clocking.service';
import { WorkedDaysComponent } from '../worked-time/worked-days.component';
import { WorkedShiftDetailsDrawerComponent } from '../worked-time/worked-shift-details-drawer.component';
import { WorkedTimeKpiComponent } from '../worked-time/worked-time-kpi.component';
import { ActionDrawerComponent } from './action-drawer.component';
import { ActionDrawerService } from './action-drawer.service';
import { ClockinActionComponent } from './clockin-action.component';
import { ClockingProceduresService } from './clocking-procedures.service';
import { EmployeeStatusService } from './employee-status.service';
import { KivStaffTabType } from './kiv-staff-tab-type';
import { PositionCheckService } from './position-check.service';
import { QrScannerComponent } from './qr-scanner.component';
import { QrService } from './qr.service';

/** Narrower windows show the hours worked in a tab of their own. */
const TWO_AREAS_WIDTH = 991;

/** Where employees clock in and out, and see what they have worked. */
@Component({
  selector: 'orvel-kiv-staff',
  imports: [
    ActionDrawerComponent,
    ChatButtonComponent,
    ClockinActionComponent,
    EmptyStateComponent,
    HeaderActionsComponent,
    I18nPipe,
    LoadingComponent,
    OrvelIconComponent,
    OrvelSpinnerComponent,
    PageComponent,
    QrScannerComponent,
    SkeletonComponent,
    TabsComponent,
    TileWrapperComponent,
    TryAgainComponent,
    ViewHeaderComponent,
    WorkedDaysComponent,
    WorkedShiftDetailsDrawerComponent,
    WorkedTimeKpiComponent,
  ],
  providers: [ActionDrawerService, ClockingProceduresService, PositionCheckService, EmployeeStatusService],
  templateUrl: './kiv-staff.component.html',
  styleUrl: './kiv-staff.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KivStaffComponent {
  private readonly clockingService = inject(ClockingService);
  protected readonly procedures = inject(ClockingProceduresService);
  protected readonly settings = inject(SettingsService);
  protected readonly employeeStatus = inject(EmployeeStatusService);

  protected readonly isScanning = toSignal(inject(QrService).isScanning$);
  protected readonly shiftsAndAbsences = NavigationLinks.KivShiftsAndAbsences;
  protected readonly workedTimeEnabled = this.settings.isSettingEnabled('showWorkedTime');
  protected readonly availableActionButtons = computed(() =>
    this.clockingService.getAvailableActions(this.employeeStatus.actions()),
  );

  private readonly actionList = viewChild<ElementRef<HTMLElement>>('actions');

  private readonly width = inject(PlatformService).width;
  protected readonly showToggle = computed(() => this.width() < TWO_AREAS_WIDTH);
  protected readonly activeTab = linkedSignal({
    source: this.width,
    computation: () => KivStaffTabType.ClockInOut,
  });
  protected readonly tabs = computed(() =>
    [
      { key: KivStaffTabType.ClockInOut, label: 'kiv-staff.clock-in-out' },
      ...(this.workedTimeEnabled
        ? [{ key: KivStaffTabType.WorkedTime, label: 'kiv-staff.worked-time' }]
        : []),
    ].map((tab) => ({ ...tab, active: tab.key === this.activeTab() })),
  );
  protected readonly showShifts = computed(
    () => !this.showToggle() || this.activeTab() === KivStaffTabType.ClockInOut,
  );
  protected readonly showWorkedTime = computed(
    () => !this.showToggle() || this.activeTab() === KivStaffTabType.WorkedTime,
  );

  constructor() {
    let wasUnderWay = false;
    afterRenderEffect({
      write: () => {
        const isUnderWay = this.procedures.actionUnderWay() !== undefined;
        // What was tapped is gone. The keyboard goes on with what is possible now.
        if (wasUnderWay && !isUnderWay && document.activeElement === document.body) {
          this.actionList()?.nativeElement.focus({ preventScroll: true });
        }
        wasUnderWay = isUnderWay;
      },
    });
  }

  protected setActiveTab(key: string): void {
    this.activeTab.set(key as KivStaffTabType);
  }
}
