import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { HeaderActionsComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { DetailsSkeletonComponent } from './details-skeleton.component';

/**
 * The frame of a page for one item: what it is about, in an element marked `about`, and beside or below that what there
 * is to do. Both wait until the item has arrived.
 */
@Component({
  selector: 'orvel-details-page',
  imports: [
    DetailsSkeletonComponent,
    HeaderActionsComponent,
    LoadingComponent,
    PageComponent,
    ViewHeaderComponent,
  ],
  template: `
    <orvel-page fullWidth>
      <orvel-view-header
        type="secondary"
        class="with-status"
        [class.one-line-title]="repeatsTitle()"
        [title]="title()"
        [hideChatColumnInSecondary]="false"
      >
        <div class="actions" secondaryActionsSlotDesktop>
          <div class="buttons"><orvel-header-actions /></div>
          <ng-content select="[desktopStatus]" />
        </div>
        <ng-content select="[mobileStatus]" ngProjectAs="[secondaryActionsSlotMobile]" />
      </orvel-view-header>
      @if (item().value()) {
        <div class="columns" [class.columns--single]="isSingle()">
          <ng-content select="[about]" />
          <div class="main"><ng-content /></div>
        </div>
      } @else {
        <orvel-loading [of]="item()"><orvel-details-skeleton /></orvel-loading>
      }
    </orvel-page>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }

    .actions {
      display: grid;
      justify-items: end;
      gap: var(--orvel-space-8);
    }

    .buttons {
      display: flex;
      align-items: center;
      gap: var(--orvel-space-16);
    }

    .main {
      /* To the end of the last column of tiles, for what stands above or below them. */
      --columns-width: 100%;

      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-content: start;
      gap: 24px;
      padding: 24px;
    }

    @supports (width: round(down, 1px, 1px)) {
      .main {
        --columns-width: calc(
          round(down, 100% + var(--orvel-tile-gap), var(--orvel-tile-width) + var(--orvel-tile-gap)) - var(
              --orvel-tile-gap
            )
        );
      }
    }

    @media (width >= 992px) {
      .columns {
        display: grid;
        /* leaves room for two tiles at 1024 px, for three at 1440 px */
        grid-template-columns: clamp(256px, 25vw, 336px) minmax(0, 1fr);
        align-items: start;
        gap: 24px;
        padding: 24px;
      }

      .columns--single {
        grid-template-columns: minmax(0, 640px);
        justify-content: center;
      }

      .main {
        padding: 0;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DetailsPageComponent {
  readonly title = input<string>();
  readonly item = input.required<Loaded<unknown>>();
  /** One column in the middle: there is little beside the description. */
  readonly isSingle = input(false);
  /** Whether the title stands in full in what the item is about, too. */
  readonly repeatsTitle = input(true);
}
