import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  TemplateRef,
  computed,
  inject,
  input,
  linkedSignal,
} from '@angular/core';
import { PlatformService } from '@app/core';
import { FabComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import {
  ContainerComponent,
  EmptyStateComponent,
  FabButtonFilterComponent,
  FloatingSectionComponent,
  LoadingComponent,
  PageComponent,
  ResultCountComponent,
} from '@app/widgets/components';
import { Tile } from '../model/tile';
import { TileFiltersService } from './tile-filters.service';

/**
 * The frame of a screen whose list can be filtered: beside the list on wide windows, on others in a panel that covers
 * it.
 */
@Component({
  selector: 'orvel-filtered-page',
  imports: [
    ContainerComponent,
    EmptyStateComponent,
    FabButtonFilterComponent,
    FabComponent,
    FloatingSectionComponent,
    LoadingComponent,
    NgTemplateOutlet,
    PageComponent,
    ResultCountComponent,
  ],
  template: `
    <orvel-page fullWidth>
      <ng-content select="orvel-view-header" ngProjectAs="orvel-view-header" />
      <orvel-container [isSidebarHidden]="false" [leftColumnSize]="hasSideColumn() ? 'medium' : 'hidden'">
        <ng-container ngProjectAs="[sidebar]">
          @if (hasSideColumn()) {
            <ng-container
              [ngTemplateOutlet]="filterPanel()"
              [ngTemplateOutletContext]="{ isWanted: hasTiles() }"
            />
          }
        </ng-container>
        <div main class="main">
          @if (list().isEmpty()) {
            <orvel-empty-state
              [imageUrl]="emptyImageUrl()"
              [title]="emptyTitle()"
              [subtitle]="emptySubtitle()"
            />
          } @else if (list().hasFailed()) {
            <orvel-loading [of]="list()" />
          } @else {
            @if (hasTiles()) {
              <orvel-result-count
                emptyText="recipe-book.empty-data-filter.title"
                [of]="filters().filterTiles().length"
              />
            }
            <ng-content />
          }
        </div>
      </orvel-container>
      @if (isMobile() && canFilter()) {
        @if (hasTiles()) {
          <orvel-fab>
            <orvel-fab-button-filter
              [areFiltersApplied]="filters().filtersApplied()"
              (click)="showFilters(true)"
            />
          </orvel-fab>
        }
        <orvel-floating-section [display]="showFilterMenu()" (setDisplay)="showFilters($event)">
          <ng-container
            [ngTemplateOutlet]="filterPanel()"
            [ngTemplateOutletContext]="{ $implicit: showFilterMenu(), isWanted: showFilterMenu() }"
          />
        </orvel-floating-section>
      }
    </orvel-page>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
    }

    .main {
      padding: 24px;
    }

    @media (width < 992px) {
      .main {
        padding-bottom: 96px; /* the floating button covers no item for good */
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FilteredPageComponent {
  readonly list = input.required<Loaded<Tile[]>>();
  readonly filters = input.required<TileFiltersService>();
  /**
   * Is there before the list, to fetch the panel's code, and makes the panel once it `isWanted`. Is told whether it
   * covers the list, and nothing beside it.
   */
  readonly filterPanel = input.required<TemplateRef<{ $implicit?: boolean; isWanted: boolean }>>();
  readonly emptyImageUrl = input.required<string>();
  readonly emptyTitle = input('common.empty.title');
  readonly emptySubtitle = input.required<string>();

  protected readonly isMobile = inject(PlatformService).isMobile;
  protected readonly hasTiles = computed(() => !!this.list().value()?.length);
  protected readonly canFilter = computed(() => this.hasTiles() || this.list().isLoading());
  protected readonly hasSideColumn = computed(() => !this.isMobile() && this.canFilter());
  /** Closed for good when the window gets wide. */
  protected readonly showFilterMenu = linkedSignal({ source: this.isMobile, computation: () => false });

  showFilters(isOpen = false): void {
    this.showFilterMenu.set(isOpen);
  }
}
