import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import { ButtonComponent, ModalPopUpContainerComponent, OrvelIconComponent } from '@app/ui/components';

/** Closes with true when the employee wants to clock out. */
@Component({
  selector: 'orvel-end-shift-popup',
  imports: [ButtonComponent, I18nPipe, ModalPopUpContainerComponent, OrvelIconComponent],
  template: `
    <orvel-modal-pop-up-container class="master-modal" type="custom" [hideCloseButton]="true">
      <orvel-icon type="filled" class="warning" icon="exit" />
      <h2>{{ 'kiv-staff.modal.message.title.clockout-warning-message' | i18n }}</h2>
      <p>{{ 'kiv-staff.modal.message.subtitle.clockout-warning-message' | i18n }}</p>
      <orvel-button buttons [style]="'cancel'" (click)="modalRef.closeRef()">
        {{ 'common.cancel' | i18n }}
      </orvel-button>
      <orvel-button buttons [style]="'warning'" (click)="modalRef.closeRef(true)">
        {{ 'kiv-staff.modal.submit.text' | i18n }}
      </orvel-button>
    </orvel-modal-pop-up-container>
  `,
  styleUrl: './clocking-popup.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EndShiftPopupComponent {
  protected readonly modalRef = inject<ModalRef<unknown, boolean>>(ModalRef);
}
