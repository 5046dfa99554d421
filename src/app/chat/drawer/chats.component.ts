import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  effect,
  inject,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { I18nPipe, hasBeenPainted } from '@app/core';
import { DrawerComponent, OrvelSpinnerComponent, TryAgainComponent } from '@app/ui/components';
import { EmptyStateComponent } from '@app/widgets/components';
import { ChatService } from '../chat.service';
import { ChatComponent } from '../conversation/chat.component';
import { ChatsCreateComponent } from '../create/chats-create.component';
import { ChatDetailsComponent } from '../details/chat-details.component';
import { ChatsListComponent } from '../list/chats-list.component';

/** The chats of the user, and the one that is open. */
@Component({
  selector: 'orvel-chats',
  imports: [
    ChatComponent,
    ChatDetailsComponent,
    ChatsCreateComponent,
    ChatsListComponent,
    DrawerComponent,
    EmptyStateComponent,
    I18nPipe,
    OrvelSpinnerComponent,
    TryAgainComponent,
  ],
  templateUrl: './chats.component.html',
  styleUrl: './chats.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatsComponent {
  protected readonly chatService = inject(ChatService);
  protected readonly connection = this.chatService.connection;
  protected readonly view = toSignal(this.chatService.currentView$);
  protected readonly hasBeenPainted = hasBeenPainted();

  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  constructor() {
    effect(() => {
      this.view();
      const { nativeElement: content } = this.content();
      // The pressed button goes with the former view, and would take the focus along.
      if (content.contains(document.activeElement)) content.focus({ preventScroll: true });
    });
    // It goes on to what names the new view, once that is there: its title, or the button with the name of the chat.
    afterRenderEffect(() => {
      this.view();
      this.hasBeenPainted();
      this.connection()?.activeChannel();
      const { nativeElement: content } = this.content();
      const drawer = content.closest('[role=dialog]')!;
      if (document.activeElement === content)
        drawer.querySelector<HTMLElement>('button:has(h2), h2')?.focus({ preventScroll: true });
    });
    // Whoever was removed from the open chat, or whose group is gone, must not write into the next one.
    effect(() => {
      const isInChat = this.view() === 'chat' || this.view() === 'details';
      const isGone = isInChat && this.connection() && !this.connection()?.activeChannel();
      if (isGone) this.chatService.changeView('list');
    });
  }

  protected closeChats(): void {
    this.chatService.changeView('off');
  }
}
