import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { AvatarInfoComponent, OrvelActionButtonComponent, PillComponent } from '@app/ui/components';
import { ChatUser } from './chat-user';

/** A member of a group. On its own, so that a change of a long list leaves the others alone. */
@Component({
  selector: 'orvel-member-row',
  imports: [AvatarInfoComponent, I18nPipe, OrvelActionButtonComponent, PillComponent],
  template: `
    <orvel-avatar-info
      size="m"
      mode="thumbnail"
      [thumbnailUrl]="member().image"
      [fullName]="member().name"
      [initials]="member().initials"
      [ocupation]="member().jobTitle"
      [businessUnit]="member().company"
      [status]="member().status"
    />
    @if (member().status === 'online') {
      <span class="visually-hidden">{{ 'chats.online' | i18n }}</span>
    }
    @if (member().role === 'owner') {
      <orvel-pill>{{ 'chats.admin' | i18n }}</orvel-pill>
    }
    <orvel-action-button
      icon="more-horizontal"
      size="xs"
      [aria-label]="'chats.actions-for' | i18n: { name: member().name }"
      [disabled]="!hasActions()"
      (onClick)="menuOpened.emit($event)"
    />
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-12);
      min-height: 5.6rem;
      padding-block: var(--orvel-space-4);
    }

    orvel-avatar-info {
      flex: 1;
      white-space: nowrap;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MemberRowComponent {
  readonly member = input.required<ChatUser>();
  readonly hasActions = input(true);
  readonly menuOpened = output<MouseEvent>();
}
