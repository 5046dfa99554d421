import { ChangeDetectionStrategy, Component, DestroyRef, inject, input, signal } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLinks, NotificationService } from '@app/core';
import {
  AvatarInfoComponent,
  DrawerComponent,
  OrvelActionButtonComponent,
  PillComponent,
} from '@app/ui/components';
import { ContextMenuOption, ContextMenuService } from '@app/widgets';
import type { Channel } from 'stream-chat';
import { ChatService } from '../chat.service';
import { GroupsService } from '../connection/groups.service';
import { ChatUser } from './chat-user';

/** Members of a group, each with what the user may do. */
@Component({
  selector: 'orvel-member-rows',
  imports: [AvatarInfoComponent, I18nPipe, OrvelActionButtonComponent, PillComponent],
  template: `
    <ul>
      @for (member of members(); track member.id) {
        <li>
          <orvel-avatar-info
            size="m"
            mode="thumbnail"
            [thumbnailUrl]="member.image"
            [fullName]="member.name"
            [initials]="member.initials"
            [ocupation]="member.jobTitle"
            [businessUnit]="member.company"
            [status]="member.status"
          />
          @if (member.role === 'owner') {
            <orvel-pill>{{ 'chats.admin' | i18n }}</orvel-pill>
          }
          <orvel-action-button
            icon="more-horizontal"
            size="xs"
            [aria-label]="'chats.actions-for' | i18n: { name: member.name }"
            [disabled]="leaving().includes(member.id)"
            (onClick)="toggleContextMenu($event, member)"
          />
        </li>
      }
    </ul>
  `,
  styles: `
    li {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-12);
      min-height: 5.6rem;
    }

    orvel-avatar-info {
      flex: 1;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MemberRowsComponent {
  private readonly chatService = inject(ChatService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly contextMenu = inject(ContextMenuService);
  private readonly drawer = inject(DrawerComponent);
  private readonly groupsService = inject(GroupsService);
  private readonly notificationService = inject(NotificationService);
  private readonly router = inject(Router);

  readonly channel = input.required<Channel>();
  readonly members = input.required<readonly ChatUser[]>();
  /** Those whose removal is under way. */
  protected readonly leaving = signal<readonly string[]>([]);

  protected toggleContextMenu(event: MouseEvent, member: ChatUser): void {
    const row = (event.target as Element).closest('li');
    const neighbour = row?.nextElementSibling ?? row?.previousElementSibling;
    this.contextMenu
      .open(this.createContextMenuOptions(member.id), event)
      .afterClosed$.subscribe(({ option }) => {
        if (option?.key === 'profile') this.openProfile(member);
        if (option?.key !== 'remove') return;
        neighbour?.querySelector('button')?.focus(); // the member's own button goes with the row
        void this.remove(member);
      });
  }

  private createContextMenuOptions(id: string): ContextMenuOption[] {
    const isSelf = id === this.channel().getClient().userID;
    const mayRemove = this.channel().data?.own_capabilities?.includes('update-channel-members');
    const removal = isSelf ? 'chats.leave-group' : mayRemove && 'chats.remove-from-group';
    return [
      { key: 'profile', label: 'menu.user-profile.view-profile' },
      ...(removal ? [{ key: 'remove', label: removal, color: 'error' }] : []),
    ];
  }

  private openProfile({ employeeId }: ChatUser): void {
    this.drawer.leave(); // asks first when the group's name is being typed
    void this.router.navigate([NavigationLinks.Profile.link, employeeId]);
  }

  private async remove({ id, name }: ChatUser): Promise<void> {
    const isSelf = id === this.channel().getClient().userID;
    this.leaving.update((ids) => [...ids, id]);
    try {
      await this.groupsService.removeMember(this.channel(), id, name);
      if (isSelf && !this.destroyRef.destroyed) this.chatService.changeView('list');
    } catch {
      this.notificationService.showToast('error', 'common.error');
    }
    this.leaving.update((ids) => ids.filter((one) => one !== id));
  }
}
