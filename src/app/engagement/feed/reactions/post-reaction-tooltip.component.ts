import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { RecentVoter } from '../feed.models';
import { PostReactionUserListType } from '../feed.tables';
import { OverlayTooltipRef } from '../overlay-tooltip/overlay-tooltip-ref';
import { TooltipAlignment, TooltipPosition } from '../overlay-tooltip/overlay-tooltip.models';

export interface PostReactionTooltipData {
  postReactionList: RecentVoter[];
  showSeeMoreButton: boolean;
  type: PostReactionUserListType;
  postId: number;
}

/** The latest names behind the likes or dislikes of a post: what `orvelOverlayTooltip` shows beside its vote buttons. */
@Component({
  selector: 'orvel-post-reaction-tooltip',
  imports: [I18nPipe],
  template: `
    <div class="box on-brand" [class]="position()" [style.max-width]="maxWidth()">
      <div class="names scroll">
        <p class="heading">{{ data().type | i18n }}</p>
        <ul>
          @for (voter of data().postReactionList; track voter.id) {
            <li>{{ voter.fullName }}</li>
          }
        </ul>
        @if (data().showSeeMoreButton) {
          <button type="button" (click)="handleSeeMore('see-more')">{{ 'common.see-all' | i18n }}</button>
        }
      </div>
    </div>
  `,
  styleUrl: './post-reaction-tooltip.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostReactionTooltipComponent {
  private readonly tooltipRef = inject(OverlayTooltipRef);

  readonly data = input.required<PostReactionTooltipData>();
  readonly position = input(TooltipPosition.Top);
  readonly alignment = input(TooltipAlignment.Center);
  readonly isMobile = input(false);
  readonly maxWidth = input('auto');

  protected handleSeeMore(reason: string): void {
    this.tooltipRef.closeTooltipRef(reason);
  }
}
