import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { DrawerComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { CompanyUserListItemComponent, EmptyStateComponent, LoadingComponent } from '@app/widgets/components';
import { PostReactionUserListType } from '../feed.tables';
import { FeedService } from '../feed.service';

/** Everybody who likes or dislikes a post. A bottom sheet on phones. */
@Component({
  selector: 'orvel-reaction-user-drawer',
  imports: [CompanyUserListItemComponent, DrawerComponent, EmptyStateComponent, I18nPipe, LoadingComponent],
  template: `
    <orvel-drawer
      class="bottom-sheet"
      [title]="(reactionUserListType() | i18n) + ' (' + reactions.totalCount() + ')'"
      (onClose)="closeDrawer.emit()"
    >
      @for (user of reactions.items(); track user.id) {
        <orvel-company-user-list-item [companyUser]="user" (menuOptionClicked)="closeDrawer.emit()" />
      }
      @if (reactions.isEmpty()) {
        <orvel-empty-state />
      }
      <orvel-loading [of]="reactions" />
    </orvel-drawer>
  `,
  styles: `
    :host {
      --drawer-background-color: var(--orvel-color-white);
      --orvel-company-user-list-item-width-mobile: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ReactionUserDrawerComponent {
  private readonly feedService = inject(FeedService);

  readonly reactionUserListType = input.required<PostReactionUserListType>();
  readonly postId = input.required<number>();
  readonly closeDrawer = output();

  protected readonly reactions = new PagedList((page) =>
    this.feedService.getPostUserReactions(this.postId(), page, this.reactionUserListType()),
  );
}
