/*
 * Shows a text that was typed in a place that no longer exists and lets the user copy it. The
 * opener passes title and text as the dialog's data. The constructor reports the text as unsent,
 * so leaving the dialog asks first, while a successful copy closes it without a question.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NotificationService, UnsentTextsService } from '@app/core';
import { ButtonComponent } from '../buttons/button.component';
import { ModalPopUpContainerComponent } from './modal-pop-up-container.component';
import { ModalRef } from './modal-ref';

export interface LostText {
  /** Why it isn't where it was written. */
  title: string;
  text: string;
}

/** Hands back what somebody had written in a place that is gone. */
@Component({
  selector: 'orvel-lost-text-modal',
  imports: [ButtonComponent, I18nPipe, ModalPopUpContainerComponent],
  template: `
    <orvel-modal-pop-up-container class="master-modal" type="custom">
      <h2>{{ lost.title | i18n }}</h2>
      <p class="scroll" tabindex="0">{{ lost.text }}</p>
      <orvel-button buttons (click)="copy()">{{ 'chats.action.copy' | i18n }}</orvel-button>
    </orvel-modal-pop-up-container>
  `,
  styles: `
    p {
      max-height: 50vh; /* phones need room beside the dialog to close it */
      overflow-wrap: anywhere;
      white-space: pre-wrap;
      user-select: text;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LostTextModalComponent {
  private readonly modalRef = inject<ModalRef<LostText>>(ModalRef);
  private readonly notificationService = inject(NotificationService);
  protected readonly lost = this.modalRef.data;

  constructor() {
    inject(UnsentTextsService).watch(() => this.lost.text); // it is nowhere else
  }

  protected async copy(): Promise<void> {
    try {
      // A refused write rejects, and the await brings that to the catch: the dialog then stays
      // open with the text still in it.
      await navigator.clipboard.writeText(this.lost.text);
      // closeRef() goes past the question that leave() would ask.
      this.modalRef.closeRef();
    } catch {
      this.notificationService.showToast('error', 'common.error');
    }
  }
}
