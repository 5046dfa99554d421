/*
 * Shows a post as a preview tile and takes the user to the feed with the post's id in the query,
 * so post 42 gives targetPostId=42. Unlike most cards it doesn't build on the shared master tile,
 * so it brings its own template, its own trigger id and its own input name, previewItem.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { I18nPipe, NavigationLinks, OrvelDatePipe } from '@app/core';
import { CutTextPipe, InnerHtmlSpacePipe, MENTION_PREFIX_REGEX, PostListItem } from '@app/engagement';
import { AccessibilityIds } from '@app/tiles';
import { OrvelIconComponent } from '@app/ui/components';
import { CountedPipe } from '@app/widgets';

/** A post of the feed. A tap opens the feed at this post. */
@Component({
  selector: 'orvel-tile-feed-post',
  imports: [CountedPipe, CutTextPipe, I18nPipe, InnerHtmlSpacePipe, OrvelDatePipe, OrvelIconComponent],
  templateUrl: './tile-feed-post.component.html',
  styleUrl: './tile-feed-post.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileFeedPostComponent {
  private readonly router = inject(Router);

  readonly previewItem = input.required<PostListItem>();

  protected readonly mentionRegPattern = MENTION_PREFIX_REGEX;
  protected readonly defaultPicture = '/assets/images/shared/empty-states-illustrations/tile-news.png';
  /**
   * The same id as on the master tile, so whatever finds a card's trigger by it, such as the
   * tests, works here too.
   */
  protected readonly triggerId = AccessibilityIds.masterTileTrigger;

  protected async navigateToDetails(): Promise<void> {
    const queryParams = { targetPostId: this.previewItem().id };
    await this.router.navigate([NavigationLinks.Feed.link], { queryParams });
  }
}
