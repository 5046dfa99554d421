import { DestroyRef, afterNextRender, inject, signal } from '@angular/core';
import type { MessageResponse, SearchAPIResponse } from 'stream-chat';

const MESSAGES_A_PAGE = 50;

/** Messages that a search of the chat brings page by page. */
export class MessagePages {
  readonly messages = signal<readonly MessageResponse[]>([]);
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  private next?: string;
  private isOver = false;

  constructor(
    private readonly request: (page: { limit: number; next?: string }) => Promise<SearchAPIResponse>,
  ) {
    inject(DestroyRef).onDestroy(() => (this.isOver = true));
    afterNextRender(() => void this.load()); // by then the screen knows its chat
  }

  loadMore(): void {
    if (this.next && !this.isLoading()) void this.load();
  }

  async load(): Promise<void> {
    this.isLoading.set(true);
    this.hasFailed.set(false);
    try {
      const { next, results } = await this.request({ limit: MESSAGES_A_PAGE, next: this.next });
      if (this.isOver) return;
      this.next = next;
      this.messages.update((messages) => [...messages, ...results.map(({ message }) => message)]);
    } catch {
      this.hasFailed.set(true);
    } finally {
      this.isLoading.set(false);
    }
  }
}
