import { ChangeDetectionStrategy, Component, computed, effect, inject, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { AccordionComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { EmptyStateComponent, InfiniteScrollComponent } from '@app/widgets/components';
import type { Channel } from 'stream-chat';
import { ChatSearchType } from '../chat-search-type';
import { CHATS_A_PAGE, ChatQueriesService, FoundMessage } from '../connection/chat-queries.service';
import { ChatPreviewComponent } from '../list/chat-preview.component';
import { ChatMessageListComponent } from './chat-message-list.component';
import { SearchSection } from './search-section';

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
  ],
  templateUrl: './chat-search-results.component.html',
  styleUrl: './chat-search-results.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatSearchResultsComponent {
  private readonly queries = inject(ChatQueriesService);

  readonly searchTerm = input.required<string>();
  readonly searchTypes = input<readonly ChatSearchType[]>([ChatSearchType.Chats, ChatSearchType.Messages]);

  protected readonly chats = new SearchSection<Channel, number>(async (term, offset = 0) => {
    const items = await this.queries.filterChats(term, offset);
    return { items, next: items.length < CHATS_A_PAGE ? undefined : offset + items.length };
  });
  protected readonly messages = new SearchSection<FoundMessage, string>(async (term, next) => {
    const reply = await this.queries.queryMessages(term, { limit: CHATS_A_PAGE, next });
    return { items: reply.results.map(({ message }) => message), next: reply.next };
  });
  private readonly sections = computed(() => {
    const types = this.searchTypes();
    return [
      ...(types.includes(ChatSearchType.Chats) ? [this.chats] : []),
      ...(types.includes(ChatSearchType.Messages) ? [this.messages] : []),
    ];
  });
  protected readonly isLoading = computed(() => this.sections().some((section) => section.isLoading()));
  protected readonly hasFailed = computed(() => this.sections().some((section) => section.hasFailed()));
  protected readonly isEmpty = computed(() => this.sections().every((section) => !section.items().length));

  constructor() {
    effect(() => {
      for (const section of this.sections()) section.search(this.searchTerm());
    });
  }

  protected retry(): void {
    for (const section of this.sections()) section.retry();
  }
}
