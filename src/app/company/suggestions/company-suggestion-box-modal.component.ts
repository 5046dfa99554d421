import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import { ButtonComponent, ModalPopUpContainerComponent, OrvelIconComponent } from '@app/ui/components';

/** Thanks for a suggestion that has arrived. */
@Component({
  selector: 'orvel-company-suggestion-box-modal',
  imports: [ButtonComponent, I18nPipe, ModalPopUpContainerComponent, OrvelIconComponent],
  template: `
    <orvel-modal-pop-up-container type="custom">
      <orvel-icon type="filled" icon="chat" />
      <h2>{{ 'company.suggestions-box.thanks' | i18n }}</h2>
      <p>{{ 'company.suggestions-box.modal.message' | i18n }}</p>
      <orvel-button buttons (click)="confirm()">{{ 'common.ok' | i18n }}</orvel-button>
    </orvel-modal-pop-up-container>
  `,
  styleUrl: '../../../styles/dialog-icon.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanySuggestionBoxModalComponent {
  private readonly ref = inject<ModalRef<undefined, true>>(ModalRef);

  confirm(): void {
    this.ref.closeRef(true);
  }
}
