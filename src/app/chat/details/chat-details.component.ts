import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  afterNextRender,
  afterRenderEffect,
  computed,
  effect,
  inject,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import {
  FileService,
  I18nPipe,
  I18nService,
  MIN_SEARCH_LENGTH,
  NotificationService,
  Sending,
  UnsentTextsService,
  onStepBack,
  painted,
  toSearchable,
} from '@app/core';
import { TabItem } from '@app/ui';
import {
  AvatarInfoComponent,
  DrawerComponent,
  OrvelActionButtonComponent,
  OrvelIconButtonComponent,
  OrvelInputComponent,
  OrvelSpinnerComponent,
  PillComponent,
  TabsComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import {
  EmptyStateComponent,
  ResultCountComponent,
  ShowMoreComponent,
  SystemMessageComponent,
} from '@app/widgets/components';
import { filter, switchMap } from 'rxjs';
import { ChatService } from '../chat.service';
import { ask } from '../connection/ask';
import { describeChat } from '../connection/chat-names';
import { followChannel } from '../connection/follow';
import { GroupsService } from '../connection/groups.service';
import { AddMembersComponent } from './add-members.component';
import { ChatFilesComponent } from './chat-files.component';
import { ChatUser } from './chat-user';
import { ImageUploadComponent } from './image-upload.component';
import { MemberRowsComponent } from './member-rows.component';
import { PinnedMessagesComponent } from './pinned-messages.component';
import { ScrollContainerComponent } from './scroll-container.component';

export enum ChatDetailsTab {
  members = 'members',
  pinnedMessages = 'pinned-messages',
  attachments = 'attachments',
}

type Control = ElementRef<HTMLElement>;

/** Of a large group. */
const FIRST_MEMBERS = 9;
/** Those who come or go together are told of one by one. */
const MEMBER_CHANGES_PAUSE_MS = 200;

/** Who is in a chat, what is pinned and sent there, and what a group is called. */
@Component({
  selector: 'orvel-chat-details',
  imports: [
    AddMembersComponent,
    AvatarInfoComponent,
    ChatFilesComponent,
    EmptyStateComponent,
    I18nPipe,
    ImageUploadComponent,
    MemberRowsComponent,
    OrvelActionButtonComponent,
    OrvelIconButtonComponent,
    OrvelInputComponent,
    OrvelSpinnerComponent,
    PillComponent,
    PinnedMessagesComponent,
    ReactiveFormsModule,
    ResultCountComponent,
    ScrollContainerComponent,
    ShowMoreComponent,
    SystemMessageComponent,
    TabsComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './chat-details.component.html',
  styleUrl: './chat-details.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatDetailsComponent {
  private readonly chatService = inject(ChatService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly drawer = inject(DrawerComponent);
  private readonly fileService = inject(FileService);
  private readonly groupsService = inject(GroupsService);
  private readonly i18n = inject(I18nService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly notificationService = inject(NotificationService);
  private readonly unsentTexts = inject(UnsentTextsService);

  protected readonly channel = this.chatService.connection()!.activeChannel()!;
  private readonly events = followChannel(signal(this.channel));
  protected readonly data = computed(() => {
    this.events();
    const { groupChat, image, member_count, name, own_capabilities = [] } = this.channel.data ?? {};
    return {
      image,
      isGroup: !!groupChat,
      name: name ?? '',
      memberCount: member_count ?? 0,
      mayChangeGroup: own_capabilities.includes('update-channel'),
      mayChangeMembers: own_capabilities.includes('update-channel-members'),
    };
  });

  protected readonly activeTab = signal(
    this.data().isGroup ? ChatDetailsTab.members : ChatDetailsTab.pinnedMessages,
  );
  protected readonly tabs: TabItem[] = [
    { key: ChatDetailsTab.members as string, label: 'chats.members' },
    { key: ChatDetailsTab.pinnedMessages as string, label: 'chats.details.pinned-messages' },
    { key: ChatDetailsTab.attachments as string, label: 'chats.details.attachments' },
  ]
    .filter(({ key }) => this.data().isGroup || key !== 'members')
    .map((tab) => ({ ...tab, active: tab.key === (this.activeTab() as string) }));
  protected readonly ChatDetailsTab = ChatDetailsTab;

  protected readonly members = signal<readonly ChatUser[] | null>(null);
  protected readonly hasFailed = signal(false);
  protected readonly search = new FormControl('', { nonNullable: true });
  /** Each letter shows before the members are looked through. */
  private readonly term = toSignal(
    this.search.valueChanges.pipe(switchMap((text) => painted().then(() => text))),
    { initialValue: '' },
  );
  /** Whom the search has found, if there is one. */
  protected readonly found = computed(() => {
    const term = toSearchable(this.term());
    if (term.length < MIN_SEARCH_LENGTH) return undefined;
    return new Set(this.members()?.filter(({ name }) => toSearchable(name).includes(term)));
  });
  protected readonly firstMembers = computed(() => this.members()?.slice(0, FIRST_MEMBERS));
  /** In a chat between two, whose members have come with it. */
  protected readonly p2pChatUser = computed(() => {
    this.events();
    const { other } = describeChat(this.channel);
    return other && ChatUser.fromAny(other);
  });
  protected readonly hasMore = computed(() => (this.members()?.length ?? 0) > FIRST_MEMBERS);
  protected readonly showMembersList = signal(false);
  private latestLoad = 0;

  protected readonly inEdit = signal(false);
  protected readonly name = new FormControl('', { nonNullable: true });
  protected readonly naming = new Sending();
  protected readonly picture = new Sending();
  /** The field, or the button that opens it. */
  private readonly nameControl = viewChild<unknown, Control>('nameControl', { read: ElementRef });
  private readonly seeAll = viewChild<unknown, Control>('seeAll', { read: ElementRef });

  constructor() {
    const memberChanges = followChannel(
      signal(this.channel),
      ({ type }) => type.startsWith('member.') || type === 'chat.changed',
    );
    effect((onCleanup) => {
      memberChanges();
      if (!untracked(this.data).isGroup) return;
      const pause = untracked(this.members) ? MEMBER_CHANGES_PAUSE_MS : 0;
      const load = setTimeout(() => void this.refreshChannelMembers(), pause);
      onCleanup(() => clearTimeout(load));
    });
    this.unsentTexts.watch(() => this.inEdit() && this.name.dirty && this.name.value !== this.data().name);
    // Somebody else may change it while the field is open.
    effect(() => {
      const { name } = this.data();
      if (this.name.pristine) this.name.reset(name);
    });
    onStepBack(() => this.onBack());
    // What was pressed to open or close the field has gone, and taken the focus with it.
    afterRenderEffect(() => {
      const control = this.nameControl();
      if (document.activeElement === document.body) focusWithin(control);
    });
  }

  protected onBack(): void {
    if (this.showMembersList()) this.closeMembersList();
    else
      this.unsentTexts
        .canLeave(this.host)
        .pipe(filter(Boolean), takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.chatService.changeView('chat'));
  }

  protected handleClose(): void {
    if (this.showMembersList()) this.closeMembersList();
    else this.drawer.leave();
  }

  protected showAllChatMembers(): void {
    this.showMembersList.set(true);
    afterNextRender(() => this.host.querySelector('h2')!.focus(), { injector: this.injector });
  }

  private closeMembersList(): void {
    this.showMembersList.set(false);
    afterNextRender(() => focusWithin(this.seeAll()), { injector: this.injector });
  }

  protected setActiveTab(key: string): void {
    this.activeTab.set(key as ChatDetailsTab);
  }

  /** What is shown stays until all are here. Only the latest answer counts. */
  protected async refreshChannelMembers(): Promise<void> {
    const load = ++this.latestLoad;
    this.hasFailed.set(false);
    try {
      const members = await this.groupsService.chanelMembers(this.channel);
      if (load !== this.latestLoad) return;
      const users = members.flatMap(({ role, user }) => (user ? [ChatUser.fromAny(user, role)] : []));
      this.members.set(users.sort(byRoleAndName));
    } catch {
      if (load !== this.latestLoad || this.destroyRef.destroyed) return;
      this.hasFailed.set(true);
      if (this.members()) this.notificationService.showToast('error', 'common.error');
    }
  }

  protected toggleInEdit(): void {
    this.name.reset(this.data().name);
    this.inEdit.update((isOpen) => !isOpen);
  }

  /** What was typed stays when it can't be stored. */
  protected setChatName(): void {
    const name = this.name.value;
    if (!name) return;
    this.naming.send(
      ask(() => this.groupsService.setChannelName(this.channel, name)),
      // Else the user has typed on.
      { onSuccess: () => this.name.value === name && this.inEdit.set(false) },
    );
  }

  protected onUploadImage(file: File): void {
    const stored$ = ask(() => this.fileService.getBase64FromFile(file, false)).pipe(
      switchMap((image) => this.groupsService.postGroupImage(this.channel.id!, image)),
      switchMap(({ url }) => ask(() => this.groupsService.updateChannel(this.channel, { image: url }))),
    );
    this.picture.send(stored$, {
      failure: ({ message }) =>
        this.i18n.translate('chats.error-uploading-file').replace('{details}', message),
    });
  }
}

const focusWithin = (control?: Control) =>
  control?.nativeElement.querySelector<HTMLElement>('input, button')?.focus();

function byRoleAndName(one: ChatUser, other: ChatUser): number {
  const rankOf = ({ role }: ChatUser) => (role === 'owner' ? 0 : 1);
  const nameOf = ({ name }: ChatUser) => name.toLowerCase();
  return rankOf(one) - rankOf(other) || nameOf(one).localeCompare(nameOf(other));
}
