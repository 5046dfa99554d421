import {
  ChangeDetectionStrategy,
  Component,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  untracked,
  viewChild,
} from '@angular/core';
import { PickerConnectorService } from '@app/widgets';
import type { Channel, LocalMessage } from 'stream-chat';
import { ChatService } from '../chat.service';
import { ChatHeaderComponent } from './chat-header.component';
import { editComposerOf, threadComposerOf } from './composers';
import { ConversationAction } from './message-actions.service';
import { MessageInputComponent } from './message-input.component';
import { MessageListComponent } from './message-list.component';
import { NoticesComponent } from './notices.component';

/** The conversation of the active chat, or one of its threads. */
@Component({
  selector: 'orvel-chat',
  imports: [ChatHeaderComponent, MessageInputComponent, MessageListComponent, NoticesComponent],
  template: `
    @if (channel(); as channel) {
      @if (!hideHeader() || thread()) {
        <orvel-chat-header [channel]="channel" [isThread]="!!thread()" (threadLeft)="thread.set(null)" />
      }
      @for (parent of [thread()]; track parent?.id) {
        <orvel-message-list
          [channel]="channel"
          [parent]="parent"
          (acted)="act($event.action, $event.message)"
        />
      }
      <orvel-chat-notices [channel]="channel" />
      @for (composer of [composer()!]; track composer) {
        <orvel-message-input [composer]="composer" (sent)="list().showLatest()" (editEnded)="endEdit()" />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      height: 100%;
    }

    orvel-message-list {
      flex: 1;
      min-height: 0;
    }
  `,
  providers: [PickerConnectorService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatComponent {
  readonly hideHeader = input(false);

  private readonly connection = inject(ChatService).connection;
  protected readonly channel = computed(() => this.connection()?.activeChannel());
  private readonly injector = inject(Injector);
  private readonly input = viewChild.required(MessageInputComponent);
  protected readonly list = viewChild.required(MessageListComponent);

  /** A search may have found an answer there. */
  protected readonly thread = linkedSignal<Channel | null | undefined, LocalMessage | null>({
    source: this.channel,
    computation: () => untracked(() => this.connection()?.jumpTo()?.thread) ?? null,
  });
  protected readonly edited = linkedSignal<unknown, LocalMessage | null>({
    source: () => [this.channel(), this.thread()],
    computation: () => null,
  });
  protected readonly composer = computed(() => {
    const channel = this.channel();
    if (!channel) return undefined;
    const edited = this.edited();
    if (edited) return editComposerOf(channel, edited);
    const thread = this.thread();
    return thread ? threadComposerOf(channel, thread) : channel.messageComposer;
  });

  /** The field went with the change, and took the focus along. */
  protected endEdit(): void {
    this.edited.set(null);
    afterNextRender(() => document.activeElement === document.body && this.input().focus(), {
      injector: this.injector,
    });
  }

  protected act(action: ConversationAction, message: LocalMessage): void {
    if (action === 'thread') this.thread.set(message);
    else if (action === 'edit') this.edited.set(message);
    else {
      this.edited.set(null); // an answer is a message of its own
      this.composer()?.setQuotedMessage(message);
    }
  }
}
