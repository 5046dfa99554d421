import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { AccordionComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { PagedList } from '@app/widgets';
import { EmptyStateComponent, InfiniteScrollComponent, ResultCountComponent } from '@app/widgets/components';
import { map, of } from 'rxjs';
import type { Channel } from 'stream-chat';
import { ChatSearchType } from '../chat-search-type';
import { CHATS_A_PAGE, ChatQueriesService } from '../connection/chat-queries.service';
import { ChatPreviewComponent } from '../list/chat-preview.component';
import { ChatMessageListComponent } from './chat-message-list.component';
import { messagePages } from './message-pages';

/** The chats and the messages that a search has found, each page by page. */
@Component({
  selector: 'orvel-chat-search-results',
  imports: [
    AccordionComponent,
    ChatMessageListComponent,
    ChatPreviewComponent,
    EmptyStateComponent,
    I18nPipe,
    InfiniteScrollComponent,
    OrvelSpinnerComponent,
    ResultCountComponent,
  ],
  templateUrl: './chat-search-results.component.html',
  styleUrl: './chat-search-results.component.scss',
  host: { tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatSearchResultsComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly queries = inject(ChatQueriesService);

  readonly searchTerm = input.required<string>();
  readonly searchTypes = input<readonly ChatSearchType[]>([ChatSearchType.Chats, ChatSearchType.Messages]);

  protected readonly chats = new PagedList<Channel>((page) => {
    if (!this.searchTypes().includes(ChatSearchType.Chats)) return of({ items: [], totalCount: 0 });
    return this.queries.filterChats(this.searchTerm(), (page - 1) * CHATS_A_PAGE).pipe(
      map((items) => {
        const nextPage = items.length < CHATS_A_PAGE ? null : page + 1;
        return { items, totalCount: 0, nextPage };
      }),
    );
  });
  protected readonly messages = messagePages((next) =>
    this.searchTypes().includes(ChatSearchType.Messages)
      ? this.queries.queryMessages(this.searchTerm(), next)
      : of({ results: [] }),
  );
  private readonly sections = [this.chats, this.messages];
  protected readonly isLoading = computed(() => this.sections.some((section) => section.isLoading()));
  protected readonly hasFailed = computed(() => this.sections.some((section) => section.hasFailed()));
  protected readonly isEmpty = computed(() => this.sections.every((section) => !section.items().length));

  protected retry(): void {
    this.host.focus({ preventScroll: true }); // the pressed button goes
    for (const section of this.sections) if (section.hasFailed()) section.retry();
  }
}
