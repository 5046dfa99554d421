import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { NavigationLinks, Sending, UnsentTextsService, nearWindow } from '@app/core';
import { ContextMenuOption, ContextMenuService } from '@app/widgets';
import { filter } from 'rxjs';
import type { Channel } from 'stream-chat';
import { ChatService } from '../chat.service';
import { ask } from '../connection/ask';
import { GroupsService } from '../connection/groups.service';
import { ChatUser } from './chat-user';
import { MemberRowComponent } from './member-row.component';

const FIRST_ROWS = 12;
/** Few, as each costs a slow phone some milliseconds. */
const ROWS_AT_ONCE = 2;

/** Members of a group, each with what the user may do. */
@Component({
  selector: 'orvel-member-rows',
  imports: [MemberRowComponent],
  template: `
    <ul>
      @for (member of drawn(); track member.id) {
        <li>
          <orvel-member-row
            [member]="member"
            [hasActions]="!leaving().includes(member.id) && createContextMenuOptions(member).length > 0"
            (menuOpened)="toggleContextMenu($event, member)"
          />
        </li>
      }
    </ul>
    <div #end></div>
  `,
  styles: `
    li {
      content-visibility: auto;
      contain-intrinsic-height: auto 5.6rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MemberRowsComponent {
  private readonly chatService = inject(ChatService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly contextMenu = inject(ContextMenuService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly groupsService = inject(GroupsService);
  private readonly router = inject(Router);
  private readonly unsentTexts = inject(UnsentTextsService);
  private readonly removal = new Sending();

  readonly channel = input.required<Channel>();
  readonly members = input.required<readonly ChatUser[]>();
  /** Leaves out all others. */
  readonly found = input<ReadonlySet<ChatUser>>();
  private readonly shown = computed(() => {
    const found = this.found();
    return found ? this.members().filter((member) => found.has(member)) : this.members();
  });
  /** How many of them are drawn. The next follow when the user comes near the last. */
  private readonly reach = linkedSignal({ source: this.found, computation: () => FIRST_ROWS });
  protected readonly drawn = computed(() => this.shown().slice(0, this.reach()));
  private readonly end = viewChild.required<ElementRef<HTMLElement>>('end');
  /** Those who are being removed, until their row goes: a second time the group would be told again. */
  protected readonly leaving = linkedSignal<readonly ChatUser[], readonly string[]>({
    source: this.members,
    computation: (members, former) =>
      former?.value.filter((id) => members.some((member) => member.id === id)) ?? [],
  });

  constructor() {
    afterRenderEffect(() => {
      if (this.reach() >= this.shown().length) return;
      void nearWindow(this.end().nativeElement).then(() =>
        this.reach.update((count) => count + ROWS_AT_ONCE),
      );
    });
  }

  protected toggleContextMenu(event: MouseEvent, member: ChatUser): void {
    const buttons = [...this.host.querySelectorAll<HTMLElement>('button')];
    const index = buttons.indexOf(event.currentTarget as HTMLElement);
    this.contextMenu
      .open(this.createContextMenuOptions(member), event)
      .afterClosed$.subscribe(({ option }) => {
        if (option?.key === 'profile') this.openProfile(member);
        if (option?.key !== 'remove') return;
        (buttons[index + 1] ?? buttons[index - 1])?.focus(); // the member's own goes with the row
        this.remove(member);
      });
  }

  /** Not all who write in a chat are employees: some have no profile. */
  protected createContextMenuOptions({ employeeId, id }: ChatUser): ContextMenuOption[] {
    const isSelf = id === this.channel().getClient().userID;
    const mayRemove = this.channel().data?.own_capabilities?.includes('update-channel-members');
    const removal = isSelf ? 'chats.leave-group' : mayRemove && 'chats.remove-from-group';
    return [
      ...(employeeId ? [{ key: 'profile', label: 'menu.user-profile.view-profile' }] : []),
      ...(removal ? [{ key: 'remove', label: removal, color: 'error' }] : []),
    ];
  }

  /** Asks first when the group's name is being typed. */
  private openProfile({ employeeId }: ChatUser): void {
    this.unsentTexts
      .canLeave(this.host.closest('orvel-drawer')!)
      .pipe(filter(Boolean))
      .subscribe(() => {
        this.chatService.changeView('off');
        void this.router.navigate([NavigationLinks.Profile.link, employeeId]);
      });
  }

  private remove({ id, name }: ChatUser): void {
    const isSelf = id === this.channel().getClient().userID;
    this.leaving.update((ids) => [...ids, id]);
    this.removal.send(
      ask(() => this.groupsService.removeMember(this.channel(), id, name)),
      {
        about: id,
        onSuccess: () => isSelf && !this.destroyRef.destroyed && this.chatService.changeView('list'),
        onFailure: () => this.leaving.update((ids) => ids.filter((one) => one !== id)),
      },
    );
  }
}
