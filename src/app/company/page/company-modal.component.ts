/*
 * Draws a warning with two buttons and hands the answer to its opener through the ModalRef. It
 * keeps no state of its own: either button closes the ref, and only the value passed along tells
 * the two apart.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import {
  ButtonCancelComponent,
  ButtonComponent,
  ModalPopUpContainerComponent,
  OrvelIconComponent,
} from '@app/ui/components';

/** Asks before something typed is lost. Closes with true when it may be. */
@Component({
  selector: 'orvel-company-modal',
  imports: [
    ButtonCancelComponent,
    ButtonComponent,
    I18nPipe,
    ModalPopUpContainerComponent,
    OrvelIconComponent,
  ],
  template: `
    <orvel-modal-pop-up-container type="custom" [hideCloseButton]="true">
      <orvel-icon class="warning" type="filled" icon="alert" />
      <h2>{{ 'company.modal.title.lose-progress' | i18n }}</h2>
      <p>{{ 'company.modal.message.lose-progress' | i18n }}</p>
      <ng-container buttons>
        <orvel-button-cancel (click)="closeModal()">
          {{ 'company.modal.button.keep-editing' | i18n }}
        </orvel-button-cancel>
        <orvel-button [style]="'warning'" (click)="confirm()">{{ 'common.exit' | i18n }}</orvel-button>
      </ng-container>
    </orvel-modal-pop-up-container>
  `,
  styleUrl: '../dialog.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanyModalComponent {
  /**
   * Takes no data in and can give back only `true`, so there is no explicit value for a refusal.
   */
  private readonly ref = inject<ModalRef<undefined, true>>(ModalRef);

  /**
   * Closes without a value, so an opener that tests the answer for truth takes it as a wish to
   * stay.
   */
  closeModal(): void {
    this.ref.closeRef();
  }

  /**
   * `true` is what permits the loss; the input itself isn't touched here, so discarding it is left
   * to the opener.
   */
  confirm(): void {
    this.ref.closeRef(true);
  }
}
