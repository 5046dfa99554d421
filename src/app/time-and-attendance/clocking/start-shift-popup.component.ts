import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import { ButtonComponent, ModalPopUpContainerComponent } from '@app/ui/components';

/** Closes with true when the employee wants to start. */
@Component({
  selector: 'orvel-start-shift-popup',
  imports: [ButtonComponent, I18nPipe, ModalPopUpContainerComponent],
  template: `
    <orvel-modal-pop-up-container class="master-modal" type="custom" [hideCloseButton]="true">
      <h2>{{ 'kiv-staff.modal.title.start-shift' | i18n }}</h2>
      <p>{{ 'kiv-staff.modal.message.start-shift' | i18n }}</p>
      <orvel-button buttons (click)="modalRef.closeRef(true)">
        {{ 'training-session-details.start' | i18n }}
      </orvel-button>
    </orvel-modal-pop-up-container>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StartShiftPopupComponent {
  protected readonly modalRef = inject<ModalRef<unknown, boolean>>(ModalRef);
}
