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
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import {
  AppEventType,
  BreadcrumbService,
  EventNotifierService,
  I18nPipe,
  NavigationLinks,
  SettingsService,
  toSearchable,
  unescapeSlugBrackets,
} from '@app/core';
import { CompanyService } from '@app/surveys';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { KeyboardListenerDirective, OrvelIconComponent, OrvelInputComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import {
  FavouriteButtonComponent,
  MarkupComponent,
  ProgressSectionComponent,
  ResultCountComponent,
} from '@app/widgets/components';
import { merge } from 'rxjs';
import { DetailsPageComponent } from '../details/details-page.component';
import { Bookmark } from '../favourites/bookmark';
import { CollectionsService } from './collections.service';

/** With more items than this, a collection can be searched. */
const MANY_ITEMS = 6;

/** A collection: how far the user has come, and its items in their order. */
@Component({
  selector: 'orvel-collection-detail',
  imports: [
    DetailsPageComponent,
    FavouriteButtonComponent,
    GridLayoutComponent,
    I18nPipe,
    KeyboardListenerDirective,
    MarkupComponent,
    OrvelIconComponent,
    OrvelInputComponent,
    ProgressSectionComponent,
    ReactiveFormsModule,
    ResultCountComponent,
    TileWrapperComponent,
  ],
  templateUrl: './collection-detail.component.html',
  styleUrls: ['../../../styles/about.scss', './collection-detail.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CollectionDetailComponent {
  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly collectionsService = inject(CollectionsService);

  readonly id = input.required({ transform: numberAttribute });
  /** Known before the collection is. */
  readonly title = input('', { transform: unescapeSlugBrackets });

  protected readonly Collections = NavigationLinks.Collections;
  protected readonly isDefaultTheme = toSignal(inject(SettingsService).defaultThemeColorApplied$);
  protected readonly collection = new Loaded(() => this.collectionsService.getCollectionById(this.id()));
  protected readonly search = new FormControl('', { nonNullable: true });
  protected readonly searchText = toSignal(this.search.valueChanges, { initialValue: '' });
  protected readonly hasSearch = computed(
    () => (this.collection.value()?.collectionContent.length ?? 0) > MANY_ITEMS,
  );
  protected readonly collectionList = computed(() => {
    const term = toSearchable(this.searchText());
    const tiles = this.collection.value()?.collectionContent ?? [];
    return tiles.filter((tile) => toSearchable(tile.title).includes(term));
  });
  protected readonly canBeFavourite = computed(() => typeof this.collection.value()?.favourite === 'boolean');

  protected readonly bookmark = new Bookmark(
    computed(() => ({ id: this.id(), isFavourite: this.collection.value()?.favourite })),
    () => 'collection',
  );

  constructor() {
    effect(() => {
      this.id(); // one collection may open another
      const name = this.title();
      untracked(() => {
        this.search.reset();
        if (name) this.breadcrumbService.appendBreadCrumb({ name });
      });
    });
    merge(inject(CompanyService).surveyCompleted$, inject(EventNotifierService).on(AppEventType.UpdateModule))
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.collection.reload());
  }
}
