import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  numberAttribute,
  signal,
} from '@angular/core';
import { I18nPipe, ReplaceTextPipe } from '@app/core';
import { FavouriteCard, FavouriteToggleService } from '@app/learning';
import { Tile } from '@app/tiles';
import {
  AsideComponent,
  HeaderActionsComponent,
  OrvelIconComponent,
  SkeletonComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { FavouriteButtonComponent, LoadingComponent, PageComponent } from '@app/widgets/components';
import { RecipeCardService } from './recipe-card.service';

/** One recipe: what goes in, what guests may not tolerate, and how it is made. */
@Component({
  selector: 'orvel-recipe-card',
  imports: [
    AsideComponent,
    FavouriteButtonComponent,
    HeaderActionsComponent,
    I18nPipe,
    LoadingComponent,
    OrvelIconComponent,
    PageComponent,
    ReplaceTextPipe,
    SkeletonComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './recipe-card.component.html',
  styleUrl: './recipe-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecipeCardComponent implements FavouriteCard {
  private readonly favouriteToggle = inject(FavouriteToggleService);
  private readonly recipeCardService = inject(RecipeCardService);

  readonly id = input.required({ transform: numberAttribute });

  protected readonly recipe = new Loaded(() => this.recipeCardService.getRecipeCardDetails(this.id()));
  protected readonly allergensList = computed(() =>
    this.recipe
      .value()
      ?.allergens?.map(({ name }) => name)
      .join(', '),
  );
  protected readonly hasTimes = computed(() => {
    const { prepTime, cookingTime } = this.recipe.value() ?? {};
    return !!prepTime || !!cookingTime;
  });
  protected readonly canBeFavourite = computed(() => typeof this.recipe.value()?.favourite === 'boolean');

  /** What the bookmark changes. */
  readonly tile = computed<Tile>(() => {
    const { name = '', favourite } = this.recipe.value() ?? {};
    return { id: this.id(), title: name, isFavourite: favourite };
  });
  readonly isFavourite = linkedSignal(() => !!this.tile().isFavourite);
  readonly isDisabled = signal(false);

  protected markAsFavourite(): void {
    this.favouriteToggle.toggle(this, 'recipe_card');
  }
}
