import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { AvatarWithStatusComponent } from '@app/ui/components';
import { of, switchMap } from 'rxjs';
import type { UserResponse } from 'stream-chat';
import { ChatService } from '../chat.service';

/** What stands for a chat: its picture, and in one between two whether the other is there. */
@Component({
  selector: 'orvel-chat-avatar',
  imports: [AvatarWithStatusComponent],
  template: `
    <orvel-avatar-with-status
      mode="thumbnail"
      dotSize="l"
      [size]="size()"
      [initials]="chat().initials"
      [thumbnailUrl]="chat().image"
      [isGroupChat]="chat().isGroup"
      [status]="isOnline() ? 'online' : 'offline'"
    />
  `,
  host: { 'aria-hidden': 'true' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatAvatarComponent {
  private readonly presence = inject(ChatService).connection()!.presence;

  readonly chat = input.required<{
    image?: string;
    initials: string;
    isGroup: boolean;
    other?: UserResponse;
  }>();
  readonly size = input<'m' | 'ml'>('m');
  /** What the dot says, for those who don't see it. */
  readonly isOnline = toSignal(
    toObservable(computed(() => this.chat().other)).pipe(
      switchMap((user) => (user ? this.presence.userStatus$(user) : of(false))),
    ),
  );
}
