import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, I18nService } from '@app/core';
import { CHAT_SERVICE_TOKEN } from './chat-service.token';
import { OrvelIconButtonComponent } from './orvel-icon-button.component';
import { SidebarButtonComponent } from './sidebar-button.component';

@Component({
  selector: 'orvel-chat-button',
  imports: [I18nPipe, OrvelIconButtonComponent, SidebarButtonComponent],
  template: `
    @let name = 'common.chat' | i18n;
    @let isDisabled = !isReady();
    @if (mode() === 'desktop') {
      <orvel-sidebar-button
        type="pill"
        icon="chat"
        [label]="name"
        [selected]="true"
        [badge]="unreadCount() > 9 ? '9+' : badge()"
        [badgeWord]="badgeWord()"
        [disabled]="isDisabled"
        (onClick)="openChat()"
      />
    } @else if (mode() === 'mobile') {
      <orvel-icon-button
        icon="chat"
        [aria-label]="name"
        [badge]="badge()"
        [badgeWord]="badgeWord()"
        [disabled]="isDisabled"
        (onClick)="openChat()"
      />
    }
  `,
  styles: ':host { display: inline-flex; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatButtonComponent {
  private readonly chatService = inject(CHAT_SERVICE_TOKEN);
  private readonly i18n = inject(I18nService);

  readonly mode = input('desktop');

  protected readonly isReady = toSignal(this.chatService.chatsInitialized$);
  protected readonly unreadCount = toSignal(this.chatService.unreadCount$, { initialValue: 0 });
  protected readonly badge = computed(() => (this.unreadCount() > 0 ? String(this.unreadCount()) : ''));
  protected readonly badgeWord = computed(() =>
    this.i18n.wordAfter(this.unreadCount(), 'chats.unread-message', 'chats.unread-messages'),
  );

  protected openChat(): void {
    this.chatService.changeView('list');
  }
}
