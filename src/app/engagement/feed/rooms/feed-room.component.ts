import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  afterNextRender,
  afterRenderEffect,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  untracked,
  viewChild,
  viewChildren,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { NavigationStart, Router } from '@angular/router';
import {
  AppEventType,
  EventNotifierService,
  I18nPipe,
  MIN_SEARCH_LENGTH,
  NotificationService,
  SessionService,
  nearWindow,
  whenOutdated,
} from '@app/core';
import { FloatingButtonComponent, OrvelInputComponent, SkeletonComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { EmptyStateComponent, LoadingComponent, ResultCountComponent } from '@app/widgets/components';
import { Observable, debounceTime, distinctUntilChanged, filter, fromEvent, of, takeUntil, tap } from 'rxjs';
import { PostDetails, RoomPostsPage, RoomType } from '../feed.models';
import { FeedService } from '../feed.service';
import { toPostCard } from '../post-list-item.mapper';
import { EngagementPostComponent } from '../post/engagement-post.component';
import { LeftRoom, LeftRoomsService } from './left-rooms.service';
import { SCROLL_TOP_DISTANCE, ScrollTopButtonComponent } from './scroll-top-button.component';

const TYPING_PAUSE_MS = 500;
/** How many posts a phone shows at first. */
const FIRST_POSTS = 2;
/** How many are ready below the window. */
const POSTS_AHEAD = 3;
/** How many of the last stay in the browser's work: those before them are far above the window. */
const LAST_POSTS = 10;

/** The posts of a room. */
@Component({
  selector: 'orvel-feed-room',
  imports: [
    EmptyStateComponent,
    EngagementPostComponent,
    FloatingButtonComponent,
    I18nPipe,
    LoadingComponent,
    OrvelInputComponent,
    ReactiveFormsModule,
    ResultCountComponent,
    ScrollTopButtonComponent,
    SkeletonComponent,
  ],
  templateUrl: './feed-room.component.html',
  styleUrl: './feed-room.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FeedRoomComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly eventNotifier = inject(EventNotifierService);
  private readonly feedService = inject(FeedService);
  private readonly injector = inject(Injector);
  private readonly leftRooms = inject(LeftRoomsService);
  private readonly notificationService = inject(NotificationService);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);

  readonly roomId = input.required<number>();
  readonly roomType = input.required<RoomType>();
  /** The post at which a room opens, when it is among the newest. */
  readonly targetPostId = input<number>();

  protected readonly searchBar = new FormControl('', { nonNullable: true });
  protected readonly search = toSignal(
    this.searchBar.valueChanges.pipe(
      debounceTime(TYPING_PAUSE_MS),
      distinctUntilChanged(),
      filter((text) => !text || text.length >= MIN_SEARCH_LENGTH),
    ),
    { initialValue: '', equal: () => false }, // the same search once more has the posts loaded anew
  );

  protected readonly posts = new PagedList((page) => this.getRoomPosts(page));
  /** How many posts are drawn. Each costs a slow phone some milliseconds, so the next one follows when it may be seen. */
  private readonly reach = linkedSignal({
    source: computed(() => !!this.posts.value()), // a further page changes nothing
    computation: () => {
      const target = untracked(() => this.findTarget());
      return target < 0 ? FIRST_POSTS : target + 1 + POSTS_AHEAD;
    },
  });
  protected readonly drawnPosts = computed(() => this.posts.items().slice(0, this.reach()));
  protected readonly passedCount = computed(() => this.drawnPosts().length - LAST_POSTS);
  protected readonly areAllDrawn = computed(() => this.reach() >= this.posts.items().length);
  protected readonly publishAllowed = toSignal(this.feedService.publishAllowed$, { requireSync: true });
  protected readonly showGoToTopButton = signal(false);
  protected readonly emptyTexts = computed(() => {
    if (this.search().trim()) return { title: 'search.no-results', subtitle: '' };
    const texts = `feed.room.${this.roomType() === 'official_room' ? 'news' : 'forum'}.empty`;
    return { title: `${texts}.title`, subtitle: `${texts}.subtitle` };
  });

  private readonly unseenTargetId = linkedSignal({
    source: this.roomId,
    computation: () => this.targetPostId(),
  });
  /** How much of the target lies above the window, where the user has left the room there. */
  private targetOffset?: number;
  private latestPage?: RoomPostsPage;
  private readonly area = viewChild.required<ElementRef<HTMLElement>>('area');
  private readonly cards = viewChildren<unknown, ElementRef<HTMLElement>>(EngagementPostComponent, {
    read: ElementRef,
  });

  constructor() {
    afterRenderEffect(() => {
      this.roomId(); // may change before the posts of the former room have come
      if (!this.posts.value()) this.area().nativeElement.scrollTop = 0; // another room, or another search
    });
    afterRenderEffect(() => {
      const last = this.cards().slice(-POSTS_AHEAD);
      if (this.areAllDrawn()) return this.posts.loadMore(); // nobody waits for the next page
      void Promise.race(last.map(({ nativeElement }) => nearWindow(nativeElement))).then(() =>
        this.reach.update((count) => count + 1),
      );
    });
    afterNextRender(() => {
      const { nativeElement: area } = this.area();
      // Not a listener of the template, which would have all posts looked through at every step.
      fromEvent(area, 'scroll', { passive: true })
        .pipe(takeUntilDestroyed(this.destroyRef))
        .subscribe(() => this.onElementScroll(area));
      this.router.events
        .pipe(
          filter((event) => event instanceof NavigationStart),
          takeUntil(this.session.ended$), // whoever changes operator leaves the page later
          takeUntilDestroyed(this.destroyRef),
        )
        .subscribe(() => this.leftRooms.leave(this.roomId(), this.findPlace()));
    });
    this.handlePostEvents();
    whenOutdated()
      .pipe(filter(() => !this.showGoToTopButton())) // whoever has read on keeps their place
      .subscribe(() => this.posts.reload());
  }

  protected openPostDrawer(): void {
    this.eventNotifier.emitEvent({ type: AppEventType.CreatePost });
  }

  protected scrollTop(): void {
    this.area().nativeElement.scrollTo({ top: 0, behavior: 'smooth' });
  }

  private getRoomPosts(page: number): Observable<RoomPostsPage> {
    const posts$ = this.feedService.getRoomPosts(this.roomId(), page, this.search());
    const left = page === 1 ? this.leftRooms.return(this.roomId()) : undefined;
    if (left) {
      this.unseenTargetId.set(left.postId);
      this.targetOffset = left.offset;
    }
    return (left ? of(left.posts) : posts$).pipe(
      tap({
        next: (posts) => {
          this.latestPage = posts;
          this.feedService.publishAllowed.next(posts.room.publishingAllowed);
          afterNextRender(() => this.showTarget(), { injector: this.injector });
        },
        error: () => this.notificationService.showToast('error', 'common.error_loading_posts'),
      }),
    );
  }

  private showTarget(): void {
    const card = this.cards()[this.findTarget()]?.nativeElement;
    this.unseenTargetId.set(undefined);
    if (!card) return;
    card.scrollIntoView();
    if (this.targetOffset === undefined) return;
    this.area().nativeElement.scrollTop += this.targetOffset - this.measureOffset(card);
    this.targetOffset = undefined;
    if (this.latestPage?.currentPage === 1) this.posts.reload(); // whoever has read on keeps what they had
  }

  /** None for whoever is at the top. */
  private findPlace(): LeftRoom | undefined {
    const { scrollTop } = this.area().nativeElement;
    const index = this.cards().findIndex(
      ({ nativeElement: card }) => this.measureOffset(card) < card.offsetHeight,
    );
    if (!scrollTop || !this.latestPage || index < 0 || this.search()) return undefined;
    const [items, totalCount] = [this.posts.items(), this.posts.totalCount()];
    return {
      posts: { ...this.latestPage, items, totalCount },
      postId: items[index].id,
      offset: this.measureOffset(this.cards()[index].nativeElement),
    };
  }

  private measureOffset(card: HTMLElement): number {
    return this.area().nativeElement.getBoundingClientRect().top - card.getBoundingClientRect().top;
  }

  private findTarget(): number {
    return this.posts.items().findIndex(({ id }) => id === this.unseenTargetId());
  }

  private onElementScroll({ scrollTop }: HTMLElement): void {
    this.feedService.detachAllTooltips();
    this.showGoToTopButton.set(scrollTop > SCROLL_TOP_DISTANCE);
  }

  private handlePostEvents(): void {
    this.eventNotifier
      .on(AppEventType.PostDeleted)
      .pipe(takeUntilDestroyed())
      .subscribe(({ data }) => this.removePost(data.id));
    this.eventNotifier
      .on(AppEventType.PostUpdated)
      .pipe(takeUntilDestroyed())
      .subscribe(({ data }) => this.showUpdate(data));
  }

  private removePost(id: number): void {
    const post = this.findPost(id);
    if (post) this.posts.remove(post);
  }

  /** Without a post, a new one has been written. */
  private showUpdate(details?: PostDetails): void {
    const post = this.findPost(details?.id);
    if (details && post) {
      this.posts.change(post, toPostCard(details));
    } else if (this.posts.value()) {
      this.area().nativeElement.scrollTop = 0; // where the new post will be
      this.posts.reload();
    }
  }

  private findPost(id?: number) {
    return this.posts.items().find((post) => post.id === id);
  }
}
