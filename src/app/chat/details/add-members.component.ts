import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { I18nPipe, NotificationService } from '@app/core';
import { OrvelActionButtonComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { MultiselectUserOption } from '@app/widgets';
import { MultiselectUserComponent, SystemMessageComponent } from '@app/widgets/components';
import type { Channel } from 'stream-chat';
import { ChatQueriesService } from '../connection/chat-queries.service';
import { GroupsService } from '../connection/groups.service';
import { ChatUser } from './chat-user';

const MOST_AT_ONCE = 100;

/** Brings more people into a group. */
@Component({
  selector: 'orvel-add-members',
  imports: [
    I18nPipe,
    MultiselectUserComponent,
    OrvelActionButtonComponent,
    OrvelSpinnerComponent,
    SystemMessageComponent,
  ],
  template: `
    <div class="row">
      <orvel-multiselect-user
        icon="search"
        [placeholder]="'chats.add-members' | i18n"
        [users]="searchUsers()"
        [clearAfterSelect]="true"
        [takesFocus]="false"
        [maxItems]="mostAtOnce"
        (onSearch)="handleSearch($event)"
        (onSelect)="handleSelect($event)"
      />
      <orvel-action-button
        icon="add"
        size="l"
        [aria-label]="'chats.add-members' | i18n"
        [selected]="picked().length > 0"
        [disabled]="!picked().length || isAdding()"
        (onClick)="addUsersToChat()"
      />
    </div>
    @if (isSearching()) {
      <orvel-spinner role="status" />
    } @else if (loadingMessage(); as message) {
      <orvel-system-message [message]="message | i18n" (onClose)="loadingMessage.set('')" />
    }
  `,
  styles: `
    .row {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-8);
    }

    orvel-multiselect-user {
      flex: 1;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddMembersComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly groupsService = inject(GroupsService);
  private readonly notificationService = inject(NotificationService);
  private readonly queries = inject(ChatQueriesService);
  private readonly picker = viewChild.required(MultiselectUserComponent);

  readonly channel = input.required<Channel>();
  readonly members = input.required<readonly ChatUser[]>();

  protected readonly mostAtOnce = MOST_AT_ONCE;
  protected readonly searchUsers = signal<MultiselectUserOption[]>([]);
  protected readonly picked = signal<string[]>([]);
  protected readonly isAdding = signal(false);
  protected readonly isSearching = signal(false);
  protected readonly loadingMessage = signal('');
  /** Those met in a search keep their names. */
  private readonly names = new Map<string, string>();
  private latestSearch = '';

  protected async handleSearch(text: string): Promise<void> {
    this.latestSearch = text;
    this.loadingMessage.set('');
    this.isSearching.set(!!text);
    if (!text) return this.searchUsers.set([]);
    try {
      const found = await this.queries.getAllUsers(text);
      if (text !== this.latestSearch) return;
      const known = new Set([...this.members().map(({ id }) => id), ...this.picked()]);
      const options = found
        .filter(({ id }) => !known.has(id))
        .map(({ id, image, initials, name }) => MultiselectUserOption.create(id, name, initials, image));
      for (const { key, name } of options) this.names.set(key, name);
      this.searchUsers.set(options);
      if (!options.length) this.loadingMessage.set('chats.no-users-found');
    } catch {
      if (text === this.latestSearch && !this.destroyRef.destroyed)
        this.notificationService.showToast('error', 'common.error');
    }
    if (text === this.latestSearch) this.isSearching.set(false);
  }

  protected handleSelect(ids: string[]): void {
    this.picked.set(ids);
  }

  /** After a failure the picked people stay. */
  protected async addUsersToChat(): Promise<void> {
    const ids = this.picked();
    this.isAdding.set(true);
    const people = new Map(ids.map((id) => [id, this.names.get(id) ?? id]));
    const isDone = await this.groupsService.addMembers(this.channel(), people);
    this.isAdding.set(false);
    if (!isDone || this.destroyRef.destroyed) return;
    this.picker().clearSelection();
    this.picked.set([]);
    this.searchUsers.set([]);
  }
}
