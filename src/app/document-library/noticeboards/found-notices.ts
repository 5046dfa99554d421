import { computed, inject, linkedSignal } from '@angular/core';
import { I18nService } from '@app/core';
import { Loaded } from '@app/widgets';
import { DocumentLibraryService } from '../frame/document-library.service';
import { NoticeboardItem } from './noticeboard.models';

/** The notices that a search has found, by category. */
export class FoundNotices extends Loaded<NoticeboardItem[]> {
  private readonly libraryService = inject(DocumentLibraryService);
  private readonly unknownTitles = [inject(I18nService).translate('label.noticeboard.plural')];

  /** Those of the last answer hold their places until the next one. */
  private readonly titles = linkedSignal<NoticeboardItem[] | undefined, string[]>({
    source: this.value,
    computation: (notices, last) => {
      if (notices) return [...new Set(notices.map(({ category }) => category))];
      return last?.value.length ? last.value : this.unknownTitles;
    },
  });
  readonly groups = computed(() =>
    (this.hasFailed() ? this.unknownTitles : this.titles()).map((title) => ({
      title,
      notices: (this.value() ?? []).filter((notice) =>
        this.libraryService.isTileOfThisCategory(notice, title),
      ),
    })),
  );
}
