import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, onStepBack } from '@app/core';
import { AvatarWithStatusComponent, DrawerComponent, OrvelIconButtonComponent } from '@app/ui/components';
import { of, switchMap } from 'rxjs';
import type { Channel } from 'stream-chat';
import { ChatService } from '../chat.service';
import { describeChat } from '../connection/chat-names';
import { followChannel } from '../connection/follow';

/** With whom the user is talking, and the ways out. */
@Component({
  selector: 'orvel-chat-header',
  imports: [AvatarWithStatusComponent, I18nPipe, OrvelIconButtonComponent],
  template: `
    <orvel-icon-button icon="arrow-left" [aria-label]="'common.back' | i18n" (onClick)="onBack()" />
    @if (isThread()) {
      <h2>{{ 'chats.thread' | i18n }}</h2>
    } @else {
      <button type="button" (click)="onClick()">
        <orvel-avatar-with-status
          aria-hidden="true"
          size="m"
          mode="thumbnail"
          dotSize="l"
          [initials]="chat().initials"
          [thumbnailUrl]="chat().image"
          [isGroupChat]="chat().isGroup"
          [status]="isOnline() ? 'online' : 'offline'"
        />
        <h2>{{ chat().title }}</h2>
      </button>
    }
    <orvel-icon-button icon="close" [aria-label]="'common.close' | i18n" (onClick)="onClose()" />
  `,
  styleUrl: './chat-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatHeaderComponent {
  private readonly chatService = inject(ChatService);
  private readonly drawer = inject(DrawerComponent);

  readonly channel = input.required<Channel>();
  readonly isThread = input(false);
  readonly threadLeft = output();
  private readonly events = followChannel(this.channel);
  protected readonly chat = computed(() => {
    this.events();
    return describeChat(this.channel());
  });
  private readonly other = computed(() => this.chat().other?.id);
  protected readonly isOnline = toSignal(
    toObservable(this.other).pipe(
      switchMap((id) => (id ? this.chatService.connection()!.userStatus$(id) : of(false))),
    ),
  );

  constructor() {
    onStepBack(() => this.onBack());
  }

  protected onBack(): void {
    if (this.isThread()) this.threadLeft.emit();
    else this.chatService.changeView('list');
  }

  protected onClick(): void {
    this.chatService.changeView('details');
  }

  protected onClose(): void {
    this.drawer.leave();
  }
}
