import { Signal, computed, effect, inject } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { PreviousRouteService, compareDates, toSearchable, whenIdle } from '@app/core';
import { Loaded } from '@app/widgets';
import { map, skip } from 'rxjs';
import { DocumentLibrarySearchKey, DocumentLibraryService } from '../frame/document-library.service';
import { rememberedSearch } from '../frame/remembered-search';
import { NoticeboardItem } from './noticeboard.models';
import { NoticeboardService } from './noticeboard.service';

/** The notices of a category or of a part of one, what is due first at the top, and the search in them. */
export class NoticeGroup {
  private readonly libraryService = inject(DocumentLibraryService);
  private readonly noticeboardService = inject(NoticeboardService);
  private readonly previousRoute = inject(PreviousRouteService);

  readonly search: FormControl<string>;
  readonly searchText: Signal<string>;
  readonly notices = new Loaded(() => {
    const id = this.id();
    return this.noticeboardService
      .getNoticeboard()
      .pipe(
        map((notices) =>
          notices
            .filter((notice) => this.holds(notice, id))
            .sort((one, other) => compareDates(one.dueDate, other.dueDate)),
        ),
      );
  });

  private readonly searchable = computed(() =>
    (this.notices.value() ?? []).map((notice) => ({
      notice,
      text: toSearchable(`${notice.title}\n${notice.description.replace(/<[^<>]*>/g, '')}`),
    })),
  );
  /** All of them without a search. */
  readonly found = computed(() => {
    const term = toSearchable(this.searchText());
    if (!term) return this.notices.value() ?? [];
    return this.searchable()
      .filter(({ text }) => text.includes(term))
      .map(({ notice }) => notice);
  });
  readonly hasNothing = computed(() => !!this.notices.value() && !this.found().length);

  constructor(
    private readonly searchKey: DocumentLibrarySearchKey,
    private readonly id: Signal<number>,
    private readonly holds: (notice: NoticeboardItem, id: number) => boolean,
  ) {
    this.search = rememberedSearch(searchKey);
    this.searchText = toSignal(this.search.valueChanges, { initialValue: this.search.value });
    // Long lists take a while to prepare, and the first key must not wait for it.
    effect(() => {
      if (this.notices.value()) whenIdle(this.searchable);
    });
    // The page stays when its address leads to another group.
    toObservable(id)
      .pipe(skip(1))
      .subscribe(() => this.search.setValue(''));
  }

  goBack(): void {
    this.previousRoute.stepBack();
    this.libraryService.clearSearchValues(this.searchKey);
  }
}
