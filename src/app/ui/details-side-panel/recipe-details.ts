/** What the side panel shows of a recipe; both times in minutes. */
export interface RecipeDetails {
  prepTime?: number | null;
  cookingTime?: number | null;
  tags?: string[] | null;
}
