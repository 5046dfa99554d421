import {
  ChangeDetectionStrategy,
  Component,
  afterRenderEffect,
  computed,
  inject,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { I18nPipe, MIN_SEARCH_LENGTH, SettingsService, painted, pause } from '@app/core';
import {
  FloatingButtonComponent,
  OrvelIconComponent,
  OrvelInputComponent,
  OrvelSpinnerComponent,
  SkeletonComponent,
} from '@app/ui/components';
import { EmptyStateComponent, InfiniteScrollComponent } from '@app/widgets/components';
import { ChatService } from '../chat.service';
import { ChatSearchResultsComponent } from '../search/chat-search-results.component';
import { ChatPreviewComponent } from './chat-preview.component';

const ROWS_AT_ONCE = 3;

/** The chats in which something has been written, the latest first. */
@Component({
  selector: 'orvel-chats-list',
  imports: [
    ChatPreviewComponent,
    ChatSearchResultsComponent,
    EmptyStateComponent,
    FloatingButtonComponent,
    I18nPipe,
    InfiniteScrollComponent,
    OrvelIconComponent,
    OrvelInputComponent,
    OrvelSpinnerComponent,
    ReactiveFormsModule,
    SkeletonComponent,
  ],
  templateUrl: './chats-list.component.html',
  styleUrl: './chats-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatsListComponent {
  private readonly chatService = inject(ChatService);
  protected readonly connection = this.chatService.connection()!;
  /** With groups only, nobody but the operator starts chats. */
  protected readonly createChatEnabled = !inject(SettingsService).isSettingEnabled('groupChatOnly');
  protected readonly search = new FormControl('', { nonNullable: true });
  protected readonly currentSearchTerm = signal('');
  protected readonly channels = computed(() => this.connection.list().channels);
  /** How many are drawn. All at once would hold up a slow phone. */
  private readonly reach = signal(ROWS_AT_ONCE);
  protected readonly drawn = computed(() => this.channels().slice(0, this.reach()));
  protected readonly pagination = computed(() => this.connection.list().pagination);
  protected readonly isReloading = signal(true);
  protected readonly hasFailed = signal(false);

  constructor() {
    this.connection.leaveActiveChannel();
    void painted().then(() => this.load());
    afterRenderEffect(() => {
      if (this.reach() < this.channels().length)
        void pause().then(() => this.reach.update((count) => count + ROWS_AT_ONCE));
    });
    // Its own button empties the field.
    this.search.valueChanges.pipe(takeUntilDestroyed()).subscribe((text) => text || this.doSearch());
  }

  protected createChat(): void {
    this.chatService.changeView('create');
  }

  protected doSearch(): void {
    const term = this.search.value.trim();
    const isLongEnough = term.length >= MIN_SEARCH_LENGTH;
    if (!isLongEnough && this.currentSearchTerm()) void this.load();
    this.currentSearchTerm.set(isLongEnough ? term : '');
  }

  /** What is known already stays in view. */
  protected async load(): Promise<void> {
    this.isReloading.set(true);
    this.hasFailed.set(false);
    try {
      await this.connection.initChannels();
    } catch {
      this.hasFailed.set(true);
    } finally {
      this.isReloading.set(false);
    }
  }

  protected loadMore(): void {
    if (this.pagination().hasNext) this.connection.loadMoreChannels().catch(() => undefined); // scrolling on asks again
  }
}
