import { RecipeDetails } from '@app/ui';

export interface RecipeIngredient {
  id: number;
  amount?: number | string | null;
  unit?: string | null;
  name: string;
}

export interface RecipeAllergen {
  name: string;
}

/** What is to be done; steps stand in the order of the preparation. */
export interface RecipeStep {
  id: number;
  text: string;
}

/** One recipe in full. */
export interface RecipeCardDetails extends RecipeDetails {
  id: number;
  name: string;
  imageUrl?: string | null;
  description?: string | null;
  ingredients?: RecipeIngredient[] | null;
  /** Without a list nobody knows; an empty one says that there are none. */
  allergens?: RecipeAllergen[] | null;
  steps?: RecipeStep[] | null;
  favourite?: boolean | null;
}
