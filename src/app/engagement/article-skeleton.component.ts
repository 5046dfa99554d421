import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SkeletonComponent } from '@app/ui/components';

/** Holds the place of a long text, and of what stands beside it, until both arrive. */
@Component({
  selector: 'orvel-article-skeleton',
  imports: [SkeletonComponent],
  template: `
    <div><orvel-skeleton /><orvel-skeleton /><orvel-skeleton /></div>
    <orvel-skeleton class="article" />
  `,
  styles: `
    :host {
      --orvel-skeleton-width: 100%;
      --orvel-skeleton-height: 56px;

      display: flex;
      height: 100%;
    }

    div {
      display: grid;
      flex: none;
      align-content: start;
      gap: var(--orvel-space-24);
      width: 442px;
      margin: var(--orvel-space-4) 0 0 var(--orvel-space-4);
      padding: var(--orvel-space-24);
      background: var(--orvel-surface-color);
    }

    .article {
      --orvel-skeleton-height: 600px;

      max-width: 760px;
      margin: 24px auto;
    }

    @media (width < 992px) {
      :host {
        flex-direction: column;
      }

      div {
        width: auto;
        margin: 0;
      }

      .article {
        padding-inline: 24px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ArticleSkeletonComponent {}
