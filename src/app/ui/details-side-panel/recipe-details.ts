/** What the side panel shows of a recipe; both times in minutes. */
export interface RecipeDetails {
  prepTime?: number;
  cookingTime?: number;
  tags: string[];
}
