import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  numberAttribute,
  untracked,
} from '@angular/core';
import { BreadcrumbService, I18nService } from '@app/core';
import { Loaded } from '@app/widgets';
import { map } from 'rxjs';
import {
  DocumentLibrarySearchKey,
  DocumentLibraryService,
  NO_CATEGORY,
} from '../frame/document-library.service';
import { CategoryTileComponent } from './category-tile.component';
import { NoticeGroup } from './notice-group';
import { NoticeboardService } from './noticeboard.service';
import { NoticesPageComponent } from './notices-page.component';
import { toSubcategories } from './subcategories';

/** The notices of a category, with its parts before them. A search looks into those too. */
@Component({
  selector: 'orvel-notice-board-category',
  imports: [CategoryTileComponent, NoticesPageComponent],
  template: `
    <orvel-notices-page [group]="group" [title]="title.value()" [notices]="notices()">
      @if (!group.searchText()) {
        @for (subcategory of subcategories(); track subcategory.id) {
          <orvel-category-tile
            [category]="subcategory"
            (openCategory)="libraryService.navigateToSubcategory(subcategory)"
          />
        }
      }
    </orvel-notices-page>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NoticeBoardCategoryComponent {
  private readonly i18n = inject(I18nService);
  private readonly noticeboardService = inject(NoticeboardService);
  protected readonly libraryService = inject(DocumentLibraryService);

  readonly id = input.required({ transform: numberAttribute });

  protected readonly title = new Loaded(() => {
    const id = this.id();
    return this.noticeboardService
      .getCategories()
      .pipe(
        map((categories) => categories.find((category) => (category.id ?? NO_CATEGORY) === id)?.title ?? ''),
      );
  });
  protected readonly group = new NoticeGroup(
    DocumentLibrarySearchKey.CATEGORIES,
    this.id,
    ({ categoryId }, id) => (categoryId ?? NO_CATEGORY) === id,
  );
  protected readonly subcategories = computed(() =>
    toSubcategories(this.group.notices.value() ?? [], this.i18n),
  );
  protected readonly notices = computed(() =>
    this.group.searchText()
      ? this.group.found()
      : (this.group.notices.value() ?? []).filter(({ subcategoryId }) => !subcategoryId),
  );

  constructor() {
    inject(BreadcrumbService).followTitle(this.title.value);
    // Whoever has tried again for the notices gets the title, too.
    effect(() => {
      if (this.group.notices.value() && untracked(this.title.hasFailed)) untracked(() => this.title.retry());
    });
  }
}
