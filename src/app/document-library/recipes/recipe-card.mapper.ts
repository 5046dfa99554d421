import { Injectable } from '@angular/core';
import { Mapper } from '@app/core';
import { Tile, TileDetailType } from '@app/tiles';
import { RecipeAllergen, RecipeCardDetails, RecipeIngredient, RecipeStep } from './recipe-card.models';

interface RecipeReply {
  id: number;
  name: string;
  tags?: string[] | null;
  /** Both times in minutes. */
  prep_time?: number | null;
  cooking_time?: number | null;
  allergens?: RecipeAllergen[] | null;
  image_url?: string | null;
  favourite?: boolean | null;
}

export interface RecipeCardReply extends RecipeReply {
  resource_type?: string;
}

export interface RecipeCardDetailsReply extends RecipeReply {
  description?: string | null;
  ingredients?: RecipeIngredient[] | null;
  steps?: RecipeStep[] | null;
}

const PICTURE = '/assets/images/shared/empty-states-illustrations/tile-survey.png';

@Injectable({ providedIn: 'root' })
export class RecipeCardTileMapper implements Mapper<RecipeCardReply, Tile> {
  map(reply: RecipeCardReply): Tile {
    const { tags, allergens } = reply;
    return {
      id: reply.id,
      type: TileDetailType.RecipeCard,
      // Accents as people type them into the searches.
      title: reply.name.normalize(),
      tags: tags?.map((tag) => tag.normalize()) ?? [],
      allergies: allergens?.map((allergen) => ({ ...allergen, name: allergen.name.normalize() })) ?? [],
      prepTime: reply.prep_time ?? 0,
      cookingTime: reply.cooking_time ?? 0,
      imageUrl: reply.image_url ?? PICTURE,
      resourceType: reply.resource_type,
      isFavourite: reply.favourite,
    };
  }
}

@Injectable({ providedIn: 'root' })
export class RecipeCardDetailsMapper implements Mapper<RecipeCardDetailsReply, RecipeCardDetails> {
  map(reply: RecipeCardDetailsReply): RecipeCardDetails {
    return {
      id: reply.id,
      name: reply.name,
      tags: reply.tags,
      prepTime: reply.prep_time,
      cookingTime: reply.cooking_time,
      imageUrl: reply.image_url,
      description: reply.description,
      ingredients: reply.ingredients,
      allergens: reply.allergens,
      steps: reply.steps,
      favourite: reply.favourite,
    };
  }
}
