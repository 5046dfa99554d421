import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nPipe, NotificationService, UnsentTextsService } from '@app/core';
import { ModalRef } from '@app/ui';
import { ButtonComponent, ModalPopUpContainerComponent } from '@app/ui/components';

/** Hands back what somebody had written in a chat that they can't write to any more. */
@Component({
  selector: 'orvel-lost-chat-modal',
  imports: [ButtonComponent, I18nPipe, ModalPopUpContainerComponent],
  template: `
    <orvel-modal-pop-up-container class="master-modal" type="custom">
      <h2>{{ 'chats.notice.gone' | i18n }}</h2>
      <p>{{ text }}</p>
      <orvel-button buttons (click)="copy()">{{ 'chats.action.copy' | i18n }}</orvel-button>
    </orvel-modal-pop-up-container>
  `,
  styles: `
    p {
      overflow-wrap: anywhere;
      white-space: pre-wrap;
      user-select: text;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LostChatModalComponent {
  private readonly modalRef = inject<ModalRef<string>>(ModalRef);
  private readonly notificationService = inject(NotificationService);
  protected readonly text = this.modalRef.data;

  constructor() {
    inject(UnsentTextsService).watch(() => true); // it is nowhere else
  }

  protected async copy(): Promise<void> {
    try {
      await navigator.clipboard.writeText(this.text);
      this.modalRef.closeRef();
    } catch {
      this.notificationService.showToast('error', 'common.error');
    }
  }
}
