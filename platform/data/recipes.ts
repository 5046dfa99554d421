import { picture } from './pictures.ts';

type Ingredient = [amount: number | string | null, unit: string | null, name: string];

/** A recipe of the operator's kitchens, in the learning service's words. */
const recipe = (
  id: number,
  name: string,
  image: string,
  details: {
    tags?: string[];
    prep_time?: number;
    cooking_time?: number;
    description?: string;
    allergens?: string[];
    ingredients?: Ingredient[];
    steps?: string[];
  },
) => ({
  ...details,
  id,
  name,
  resource_type: 'recipe_card',
  image_url: image ? picture(image) : undefined,
  allergens: details.allergens?.map((allergen) => ({ name: allergen })),
  ingredients: (details.ingredients ?? []).map(([amount, unit, ingredient], index) => ({
    id: 10 * id + index,
    amount,
    unit,
    name: ingredient,
  })),
  steps: (details.steps ?? []).map((text, index) => ({ id: 10 * id + index, text })),
});

export type Recipe = ReturnType<typeof recipe>;

/** This one can't be bookmarked. */
export const STAFF_MEAL = 1408;

export const recipes = [
  recipe(326, 'Pumpkin soup, brown butter', 'recipe-soup', {
    tags: ['starter', 'vegetarian'],
    prep_time: 20,
    cooking_time: 35,
    description:
      'Autumn in a dark bowl. The seeds go on last, so that they still crackle when the plate reaches the table.',
    allergens: ['Celery', 'Milk'],
    ingredients: [
      [1.2, 'kg', 'Hokkaido pumpkin'],
      [2, 'pcs', 'onions'],
      [1, 'l', 'vegetable stock'],
      [200, 'ml', 'cream'],
      [40, 'g', 'butter'],
      [60, 'g', 'pumpkin seeds'],
    ],
    steps: [
      'Halve the pumpkin, take out the seeds and cut it into pieces. The skin stays on.',
      'Sweat the onions in butter until they are soft. They must not brown.',
      'Add pumpkin and stock. Simmer for 25 minutes with the lid on.',
      'Blend with the cream until it runs off the spoon in one line. Season with salt and nutmeg.',
      'Toast the seeds in a dry pan. Serve at once.',
    ],
  }),
  recipe(1401, 'Sea bass with lemon and bay', 'recipe-fish', {
    tags: ['Main course', 'Fish'],
    prep_time: 25,
    cooking_time: 18,
    allergens: ['Fish', 'Milk'],
    ingredients: [
      [4, 'pcs', 'sea bass, 400 g each'],
      [2, 'pcs', 'lemons'],
      [8, null, 'bay leaves'],
      [null, null, 'sea salt'],
    ],
    steps: ['Fill each fish with lemon and two leaves.', 'Roast at 220 °C until the eyes turn white.'],
  }),
  recipe(1402, 'Focaccia with rosemary', 'recipe-focaccia', {
    tags: ['bread', 'vegetarian'],
    prep_time: 60,
    cooking_time: 25,
    allergens: ['Gluten'],
    ingredients: [
      [1, 'kg', 'strong flour'],
      ['7½', 'dl', 'water'],
    ],
    steps: ['Let the dough rest overnight.', 'Press the dimples, pour the oil, bake hot.'],
  }),
  recipe(1403, 'Raspberry cheesecake', 'dessert', {
    tags: ['dessert'],
    prep_time: 40,
    cooking_time: 120,
    allergens: ['Egg', 'Gluten', 'Milk', 'Nuts'],
    ingredients: [[900, 'g', 'cream cheese']],
    steps: ['Bake it slowly, and let it cool in the oven.'],
  }),
  // Made without heat, and with nothing that guests have to be told of.
  recipe(1404, 'blood orange spritz', 'cocktail', {
    tags: ['drinks'],
    prep_time: 3,
    cooking_time: 0,
    allergens: [],
    ingredients: [[6, 'cl', 'blood orange juice']],
    steps: ['Fill the glass with ice.', 'Juice first, bubbles last.'],
  }),
  recipe(1405, 'Glazed carrots, brown butter', 'autumn-menu', {
    tags: ['main course', 'Vegetarian'],
    cooking_time: 30,
    allergens: ['milk'],
    ingredients: [[1, 'kg', 'young carrots']],
    steps: ['Glaze until the pan is dry.'],
  }),
  recipe(
    1406,
    'Flat white for the terrace, for four tables at once and without a queue at the bar',
    'coffee',
    {
      tags: ['drinks'],
      prep_time: 4,
      allergens: ['Milk'],
      steps: ['Steam the milk once for two cups.'],
    },
  ),
  // Nobody has written down more of it, not even its allergens.
  recipe(1407, 'Grandmother’s <b>croquettes</b>', '', {}),
  recipe(STAFF_MEAL, 'Staff meal: rice of the day', 'table-setting', {
    tags: ['main course'],
    prep_time: 10,
    cooking_time: 20,
    allergens: ['Celery'],
    ingredients: [[100, 'g', 'rice for each of us']],
    steps: ['Ask who is hungry.', 'Cook for two more.'],
  }),
];
