import type { FastifyPluginAsync } from 'fastify';
import type { User } from '../data/people.ts';
import { STAFF_MEAL, type Recipe } from '../data/recipes.ts';
import { isFavourite } from './favourites.ts';

const toSummary = (recipe: Recipe, { account }: User) => ({
  id: recipe.id,
  name: recipe.name,
  tags: recipe.tags,
  prep_time: recipe.prep_time,
  cooking_time: recipe.cooking_time,
  allergens: recipe.allergens,
  image_url: recipe.image_url,
  favourite: recipe.id === STAFF_MEAL ? undefined : isFavourite(recipe, account.learning),
});

/** What the kitchens cook, and how. */
export const recipeCards: FastifyPluginAsync = async (server) => {
  server.get('/v1/lxp/recipe-cards', ({ user }) =>
    (user.account.learningOperator.recipes ?? []).map((recipe) => ({
      ...toSummary(recipe, user),
      resource_type: recipe.resource_type,
    })),
  );

  server.get<{ Params: { id: string } }>('/v1/lxp/recipe-cards/:id', ({ params, user }, reply) => {
    const recipe = user.account.learningOperator.recipes?.find(({ id }) => String(id) === params.id);
    if (!recipe) return reply.code(404).send({ detail: 'There is no such recipe.' });
    const { description, ingredients, steps } = recipe;
    return { ...toSummary(recipe, user), description, ingredients, steps };
  });
};
