import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import {
  ButtonComponent,
  ModalPopUpContainerComponent,
  OrvelIconButtonComponent,
  OrvelIconComponent,
} from '@app/ui/components';

/** Closes with true when the employee wants to go on working. */
@Component({
  selector: 'orvel-end-break-modal',
  imports: [
    ButtonComponent,
    I18nPipe,
    ModalPopUpContainerComponent,
    OrvelIconButtonComponent,
    OrvelIconComponent,
  ],
  template: `
    <!-- The frame's own is not for phones. -->
    <orvel-icon-button
      class="close"
      icon="close"
      [aria-label]="'common.close' | i18n"
      (onClick)="modalRef.closeRef()"
    />
    <orvel-modal-pop-up-container class="master-modal" type="custom" [hideCloseButton]="true">
      <orvel-icon type="filled" icon="break-close" />
      <h2>{{ 'kiv-staff.modal.title.end-break' | i18n }}</h2>
      <p>{{ 'kiv-staff.modal.test.end-break' | i18n }}</p>
      <orvel-button buttons [style]="'cancel'" (click)="modalRef.closeRef()">
        {{ 'common.cancel' | i18n }}
      </orvel-button>
      <orvel-button buttons (click)="modalRef.closeRef(true)">
        {{ 'kiv-staff.modal.button.confirm-end-break' | i18n }}
      </orvel-button>
    </orvel-modal-pop-up-container>
  `,
  styleUrl: './clocking-popup.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EndBreakModalComponent {
  protected readonly modalRef = inject<ModalRef<unknown, boolean>>(ModalRef);
}
