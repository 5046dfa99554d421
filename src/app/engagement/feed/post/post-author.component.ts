import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nPipe, I18nService, InitialsMapper, UserService } from '@app/core';
import { AvatarComponent, OrvelActionButtonComponent } from '@app/ui/components';
import { PostListItem } from '../feed.models';
import { FeedPostService } from './feed-post.service';

/** Who wrote a post, over the host's words on when, and what that person can do with it. */
@Component({
  selector: 'orvel-post-author',
  imports: [AvatarComponent, I18nPipe, OrvelActionButtonComponent],
  template: `
    @let owner = post().owner;
    <orvel-avatar
      mode="thumbnail"
      [thumbnailUrl]="owner.avatarUrl"
      [initials]="initials()"
      [isEmployee]="owner.type === 'employee'"
      [employeeName]="ownerName()"
      (onClickUser)="navigateToUser($event, owner.id)"
    />
    <div class="author">
      <p class="name one-line" [title]="ownerName()">{{ ownerName() }}</p>
      <p class="date"><ng-content /></p>
    </div>
    @if (post().canManage) {
      <orvel-action-button
        size="xs"
        [aria-label]="'common.actions' | i18n"
        (onClick)="toggleActionsMenu($event)"
      />
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-12);
    }

    .author {
      flex: 1;
      min-width: 0;
    }

    .name {
      color: var(--orvel-text-color-heading);
      font: var(--orvel-text-label);
    }

    .date {
      color: var(--orvel-text-color-secondary);
      font: var(--orvel-text-body-small);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostAuthorComponent {
  private readonly feedPostService = inject(FeedPostService);
  private readonly i18nService = inject(I18nService);
  private readonly initialsMapper = inject(InitialsMapper);
  private readonly userService = inject(UserService);

  readonly post = input.required<Pick<PostListItem, 'id' | 'owner' | 'canManage'>>();

  protected readonly ownerName = computed(
    () => this.post().owner.name || this.i18nService.translate('common.inactive-user'),
  );
  protected readonly initials = computed(() => this.initialsMapper.map(this.ownerName()));

  protected toggleActionsMenu(click: MouseEvent): void {
    this.feedPostService.triggerActionsMenu(click, this.post());
  }

  protected navigateToUser(click: MouseEvent, id: number): void {
    click.preventDefault();
    this.userService.navigateToUserProfile(id, click.ctrlKey);
  }
}
