import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import {
  ButtonComponent,
  ModalPopUpContainerComponent,
  OrvelIconComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';
import { ClockingService } from '../attendance/clocking.service';
import { GpsPopupData } from './gps-popups';

/** Asks for the employee's position, or says what is wrong with it. */
@Component({
  selector: 'orvel-gps-clock-in-popup',
  imports: [
    ButtonComponent,
    I18nPipe,
    ModalPopUpContainerComponent,
    OrvelIconComponent,
    OrvelSpinnerComponent,
  ],
  templateUrl: './gps-clock-in-popup.component.html',
  styleUrls: ['./clocking-popup.scss', './gps-clock-in-popup.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GpsClockInPopupComponent {
  private readonly clockingService = inject(ClockingService);
  protected readonly modalRef = inject<ModalRef<GpsPopupData, boolean>>(ModalRef);
  protected readonly data = this.modalRef.data;
  protected readonly showLoader = signal(false);

  protected confirm(): void {
    if (!this.data.loader.enabled) return this.modalRef.closeRef(true);
    this.showLoader.set(true);
    this.clockingService.triggerPopupButton();
  }
}
