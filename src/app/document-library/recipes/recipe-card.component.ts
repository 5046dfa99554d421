import { ChangeDetectionStrategy, Component, computed, inject, input, numberAttribute } from '@angular/core';
import { I18nPipe, ReplaceTextPipe } from '@app/core';
import { Bookmark } from '@app/learning';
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
export class RecipeCardComponent {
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

  protected readonly bookmark = new Bookmark(
    computed(() => ({ id: this.id(), isFavourite: this.recipe.value()?.favourite })),
    () => 'recipe_card',
  );
}
