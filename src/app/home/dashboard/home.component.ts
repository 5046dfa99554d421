import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  DestroyRef,
  computed,
  inject,
  linkedSignal,
  signal,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  I18nPipe,
  I18nService,
  LearningSection,
  MenuScriptsService,
  NavigationLink,
  NavigationLinks,
  SettingsService,
  ThemeService,
  pause,
} from '@app/core';
import { Tile, TileCardsService, TileHeightKey } from '@app/tiles';
import { CarouselComponent } from '@app/tiles/components';
import { buildHomeTabs } from '@app/ui';
import { SkeletonComponent, TabsComponent, TryAgainComponent, ViewHeaderComponent } from '@app/ui/components';
import { EmptyStateComponent, PageComponent } from '@app/widgets/components';
import { filter, merge, switchMap } from 'rxjs';
import { PinnedPostsComponent } from '../pinned-posts/pinned-posts.component';
import { TileRequiredCompleteComponent } from '../required-complete/tile-required-complete.component';
import { HomeContent } from './home-content';
import { HomeList } from './home-list';
import { NextPages } from './next-pages';

interface HomeRow {
  list: HomeList<Tile>;
  title: string;
  seeAll: string;
  /** The screen below which the tiles' own addresses lie. */
  navigationOption?: NavigationLink;
  height: TileHeightKey;
}

/** What the user owes, what is recommended and what is new, each as a row of tiles. */
@Component({
  selector: 'orvel-home',
  imports: [
    CarouselComponent,
    EmptyStateComponent,
    I18nPipe,
    PageComponent,
    PinnedPostsComponent,
    SkeletonComponent,
    TabsComponent,
    TileRequiredCompleteComponent,
    TryAgainComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './home.component.html',
  styleUrl: './home.component.scss',
  providers: [HomeContent],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HomeComponent {
  private readonly i18n = inject(I18nService);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);
  private readonly themeService = inject(ThemeService);
  private readonly tileCardsService = inject(TileCardsService);
  private readonly view = inject(ChangeDetectorRef);
  protected readonly content = inject(HomeContent);

  protected readonly greeting = computed(() => {
    const username = this.content.username.shown()?.trim() ?? '';
    const greeting = this.i18n.translate('home.greeting', { username });
    // Without a name the comma before it goes too, and the Japanese title after it.
    return username ? greeting : greeting.replace(/[,、]?\s?(さん)?(?=\s?[!！])/, '');
  });
  protected readonly tabs = computed(() =>
    buildHomeTabs(this.settingsService, this.i18n, LearningSection.Home),
  );
  /** Empty also when the picture can't be had. */
  protected readonly homeImageUrl = linkedSignal(() => this.themeService.themeHomeImageUrl);

  private readonly rows: HomeRow[] = [
    {
      list: this.content.required,
      title: 'menu.learning.required',
      seeAll: NavigationLinks.HomeRequired.link,
      navigationOption: NavigationLinks.Required,
      height: 'tile300',
    },
    {
      list: this.content.recommended,
      title: 'menu.learning.recommended',
      seeAll: NavigationLinks.HomeRecommended.link,
      navigationOption: NavigationLinks.Recommended,
      height: 'tile300',
    },
    {
      list: this.content.feed,
      title: 'feed.title',
      seeAll: NavigationLinks.Feed.link,
      height: 'tile400',
    },
    {
      list: this.content.news,
      title: 'home.your-news',
      seeAll: NavigationLinks.News.link,
      navigationOption: NavigationLinks.News,
      height: 'tile420',
    },
    {
      list: this.content.learning,
      title: 'menu.learning.explore',
      seeAll: NavigationLinks.Learning.link,
      navigationOption: NavigationLinks.Learning,
      height: 'tile418',
    },
    {
      list: this.content.externalLinks,
      title: 'common.external-links',
      seeAll: NavigationLinks.ExternalLinks.link,
      height: 'tile405',
    },
  ];
  /** The rows are drawn one after the other, below the header, and the page answers in between. */
  protected readonly drawnCount = signal(0);
  protected readonly drawnRows = computed(() => this.rows.slice(0, this.drawnCount()));

  /** Without a picture to take the room of what is pinned, the rows might jump. */
  protected readonly hidesRows = computed(
    () => this.content.pinned.isAwaited() && !this.content.hasWaited() && !this.homeImageUrl(),
  );
  /** Once rows have been seen below it, the banner keeps its room. */
  protected readonly hasBannerRoom = linkedSignal<{ isNeeded: boolean; hidesRows: boolean }, boolean>({
    source: () => ({ isNeeded: this.content.pinned.isVisible(), hidesRows: this.hidesRows() }),
    computation: ({ isNeeded }, before) => isNeeded || (!!before?.value && !before.source.hidesRows),
  });

  constructor() {
    void this.draw();
    const menuScripts = inject(MenuScriptsService);
    const nextPages = inject(NextPages);
    toObservable(this.content.isSettled)
      .pipe(
        filter(Boolean),
        switchMap(() => merge(nextPages.foresee(), menuScripts.fetch())),
        takeUntilDestroyed(),
      )
      .subscribe();
    void this.settingsService.setFeatureTab(LearningSection.Home);
    inject(DestroyRef).onDestroy(() => void this.settingsService.removeFeatureTab());
  }

  /**
   * Draws the header and then one row after the other, each in a task of its own, and leaves the tiles their turns. The
   * cards are fetched while the lists are on their way.
   */
  private async draw(): Promise<void> {
    this.view.detach(); // or the browser's next frame would draw the page and lay it out at once
    await pause();
    this.view.reattach();
    this.view.detectChanges();
    while (this.drawnCount() < this.rows.length) {
      await pause();
      this.drawnCount.update((count) => count + 1);
      this.view.detectChanges();
      await this.tileCardsService.load();
    }
  }

  protected setActiveTab(key: string): void {
    void this.router.navigateByUrl(NavigationLinks[key as LearningSection].link);
  }
}
