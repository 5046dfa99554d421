import { ChangeDetectionStrategy, Component, effect, inject, input, signal, viewChild } from '@angular/core';
import { I18nPipe, I18nService, Sending, UnsentTextsService } from '@app/core';
import { OrvelActionButtonComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { MultiselectUserComponent, SystemMessageComponent } from '@app/widgets/components';
import type { Channel } from 'stream-chat';
import { ask } from '../connection/ask';
import { GroupsService } from '../connection/groups.service';
import { PeopleSearch } from '../search/people-search';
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
        [users]="people.users()"
        [clearAfterSelect]="true"
        [takesFocus]="false"
        [maxItems]="mostAtOnce"
        (onSearch)="people.search($event)"
        (onSelect)="handleSelect($event)"
      />
      <orvel-action-button
        icon="add"
        size="l"
        [aria-label]="'chats.add-members' | i18n"
        [selected]="picked().size > 0"
        [disabled]="!picked().size || adding.isSending()"
        (onClick)="addUsersToChat()"
      />
    </div>
    @if (people.isSearching()) {
      <orvel-spinner role="status" />
    } @else if (people.hasFoundNobody()) {
      <orvel-system-message [message]="'chats.no-users-found' | i18n" />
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
  private readonly groupsService = inject(GroupsService);
  private readonly i18n = inject(I18nService);
  private readonly picker = viewChild.required(MultiselectUserComponent);

  readonly channel = input.required<Channel>();
  readonly members = input.required<readonly ChatUser[]>();

  protected readonly mostAtOnce = MOST_AT_ONCE;
  /** By their identifiers, with the names that the others are told. */
  protected readonly picked = signal<ReadonlyMap<string, string>>(new Map());
  protected readonly people = new PeopleSearch(
    (id) => this.picked().has(id) || this.members().some((member) => member.id === id),
  );
  protected readonly adding = new Sending();

  constructor() {
    inject(UnsentTextsService).watch(() => this.picked().size > 1 && !this.adding.isSending()); // one is soon found again
    // Nobody else can be picked meanwhile.
    effect(() => this.picker().setDisabledState(this.adding.isSending()));
  }

  protected handleSelect(ids: string[]): void {
    const offered = new Map(this.people.users().map(({ key, name }) => [key, name]));
    this.picked.update((former) => new Map(ids.map((id) => [id, former.get(id) ?? offered.get(id) ?? id])));
  }

  /** After a failure the picked people stay. */
  protected addUsersToChat(): void {
    this.adding.send(
      ask(() => this.groupsService.addMembers(this.channel(), this.picked())),
      {
        failure: ({ message }) => `${this.i18n.translate('chats.error-creating')} Details: ${message}`,
        onSuccess: () => {
          this.people.search('');
          this.picked.set(new Map());
          this.picker().clearSelection();
        },
      },
    );
  }
}
