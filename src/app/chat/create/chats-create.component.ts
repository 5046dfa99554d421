import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  computed,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import {
  I18nPipe,
  I18nService,
  NotificationService,
  Sending,
  SettingsService,
  UnsentTextsService,
  onStepBack,
} from '@app/core';
import {
  DrawerComponent,
  FloatingButtonComponent,
  OrvelSpinnerComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { MultiselectUserComponent, SystemMessageComponent } from '@app/widgets/components';
import { filter } from 'rxjs';
import { ChatService } from '../chat.service';
import { ask } from '../connection/ask';
import { ChatComponent } from '../conversation/chat.component';
import { PeopleSearch } from '../search/people-search';

/** Picks people, and shows the chat that they have with the user or begins one. */
@Component({
  selector: 'orvel-chats-create',
  imports: [
    ChatComponent,
    FloatingButtonComponent,
    I18nPipe,
    MultiselectUserComponent,
    OrvelSpinnerComponent,
    SystemMessageComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './chats-create.component.html',
  styleUrl: './chats-create.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatsCreateComponent {
  private readonly chatService = inject(ChatService);
  private readonly connection = this.chatService.connection()!;
  private readonly destroyRef = inject(DestroyRef);
  private readonly drawer = inject(DrawerComponent);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly settingsService = inject(SettingsService);
  private readonly unsentTexts = inject(UnsentTextsService);

  protected readonly groupChatOnly = this.settingsService.isSettingEnabled('groupChatOnly');
  protected readonly people = new PeopleSearch((id) => id === this.connection.currentUserId);
  private readonly selectedUserIds = signal<string[]>([]);
  protected readonly hasChatCreated = computed(() => !!this.connection.activeChannel());
  protected readonly isLoading = signal(false);
  protected readonly creation = new Sending();
  protected readonly showGroupChatWarning = signal(false);
  protected readonly canCreate = computed(
    () => !this.hasChatCreated() && this.selectedUserIds().length > 0 && !this.isLoading(),
  );
  /** A second try to create the same chat finds what the first has made. */
  private uuid = crypto.randomUUID();
  private isKnownAsNew = false;

  constructor() {
    this.connection.removeActiveChannel();
    onStepBack(() => this.onBack());
    this.unsentTexts.watch(() => this.selectedUserIds().length > 1 && !this.hasChatCreated()); // one is soon found again
  }

  protected getMaxUsersInChat(): number | undefined {
    const hasGroups = ['groupChat', 'groupChatOnly'].some((key) =>
      this.settingsService.isSettingEnabled(key),
    );
    return hasGroups ? undefined : 1;
  }

  protected async handleSelect(ids: string[]): Promise<void> {
    this.selectedUserIds.set(ids);
    this.uuid = crypto.randomUUID();
    if (ids.length > 1) this.showGroupChatWarning.set(false);
    this.connection.removeActiveChannel();
    this.isKnownAsNew = false;
    this.isLoading.set(ids.length > 0);
    if (ids.length) await this.showFormerChat(ids);
  }

  protected async handleCreateChat(): Promise<void> {
    if (this.creation.isSending()) return;
    const ids = this.selectedUserIds();
    if (this.groupChatOnly && ids.length < 2) return this.showGroupChatWarning.set(true);
    if (!this.isKnownAsNew) await this.showFormerChat(ids);
    if (!this.isKnownAsNew || !this.isWanted(ids)) return;
    const opened$ = ask(async () => {
      const { id } = await this.connection.createChannel(ids, this.uuid);
      await this.connection.setActiveChannel(id, () => this.isWanted(ids));
    });
    this.creation.send(opened$, {
      failure: ({ message }) => `${this.i18n.translate('chats.error-creating-chat')}. <br>${message}`,
      onSuccess: () => this.isWanted(ids) && this.chatService.changeView('chat'),
    });
  }

  /** Until it is known whether these people have a chat, none is made: two would part what they write. */
  private async showFormerChat(ids: string[]): Promise<void> {
    this.isLoading.set(true);
    try {
      const channel = await this.connection.getChannelFromUsers(ids);
      if (!this.isWanted(ids)) return;
      if (channel) await this.connection.setActiveChannel(channel.id, () => this.isWanted(ids));
      else this.isKnownAsNew = true;
    } catch {
      if (this.isWanted(ids)) this.notificationService.showToast('error', 'common.error');
    }
    if (this.isWanted(ids)) this.isLoading.set(false);
  }

  /** A late answer must not open its chat over another one, nor after the user has gone elsewhere. */
  private isWanted(ids: string[]): boolean {
    return ids === this.selectedUserIds() && !this.destroyRef.destroyed;
  }

  protected onBack(): void {
    this.unsentTexts
      .canLeave(this.host)
      .pipe(filter(Boolean), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.chatService.changeView('list'));
  }

  protected onClose(): void {
    this.drawer.leave();
  }
}
