import { ChangeDetectionStrategy, Component, computed, effect, inject, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import type { Channel } from 'stream-chat';
import { ChatService } from '../chat.service';
import { followStore } from '../connection/follow';

/** Our words for what the client has to say. Its own are English. */
const TEXTS: Record<string, string> = {
  'api:attachment:upload:failed': 'chats.notice.upload-failed',
  'validation:attachment:upload:blocked': 'chats.notice.upload-blocked',
  'validation:attachment:upload:in-progress': 'chats.notice.uploading',
};

const SHOWN_FOR_MS = 6000;

/** Above the field: that there is no connection, or what is wrong with a file. */
@Component({
  selector: 'orvel-chat-notices',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    @for (text of texts(); track text) {
      <p><orvel-icon icon="error" />{{ text | i18n }}</p>
    }
  `,
  styles: `
    p {
      --orvel-icon-font-size: 1.6rem;

      display: flex;
      align-items: center;
      justify-content: center;
      gap: var(--orvel-space-8);
      padding: 10px var(--orvel-space-16);
      background: var(--orvel-color-warning-100);
      color: var(--orvel-color-warning-400);
      font: var(--orvel-text-body-small);
    }
  `,
  host: { role: 'status' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoticesComponent {
  readonly channel = input.required<Channel>();

  private readonly connection = inject(ChatService).connection;
  private readonly state = followStore(computed(() => this.channel().getClient().notifications.store));
  private readonly notices = computed(() =>
    (this.state()?.notifications ?? []).filter(({ type = '' }) => type in TEXTS),
  );
  protected readonly texts = computed(() => {
    const texts = new Set(this.notices().map(({ type }) => TEXTS[type!]));
    return this.connection()?.isOnline() ? texts : new Set(['chats.notice.offline', ...texts]);
  });

  constructor() {
    effect(() => {
      const { notifications } = this.channel().getClient();
      for (const { id } of this.notices()) notifications.startTimeout(id, SHOWN_FOR_MS);
    });
  }
}
