import { TestBed } from '@angular/core/testing';
import { answer, controlNamed, provideServer, provideTexts, refuse, writeInto } from '@app/core/testing';
import { openLibrary, provideLibraryPages } from '../testing/library-pages';
import { RecipeCardDetailsReply, RecipeCardReply } from './recipe-card.mapper';

const BOOK = '/v1/lxp/recipe-cards';
const SOUP = `${BOOK}/1`;

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideServer(), provideTexts(), provideLibraryPages()] });
});

describe('The recipe book', () => {
  const recipe = (name: string, details: Partial<RecipeCardReply> = {}): RecipeCardReply => ({
    id: name.charCodeAt(0),
    name,
    ...details,
  });
  const named = (...names: string[]) => names.map((name) => ({ name }));

  it('is filtered by name, types, allergens and times, and put in order', async () => {
    vi.spyOn(console, 'error').mockReturnValue(); // two of them can't be read
    const { page, texts } = await openLibrary('/recipe-book');
    answer(BOOK, [
      recipe('Trout', { tags: ['Fish'], allergens: named('Fish', 'Milk'), prep_time: 20, cooking_time: 9 }),
      recipe('apple pie', { tags: ['dessert'], allergens: named('MILK', 'Egg'), prep_time: 50 }),
      {},
      { ...recipe('Salt'), allergens: [{}] },
      recipe('Crème', { tags: ['Dessert'], allergens: [], cooking_time: 30 }),
      recipe('Bread', { tags: null, allergens: null }),
    ]);
    const shown = () => texts('orvel-tile-wrapper');
    expect(await shown()).toEqual(['apple pie', 'Bread', 'Crème', 'Trout']);
    expect(await texts('orvel-tag')).toEqual(['dessert', 'fish', 'egg', 'fish', 'milk']);
    expect(await texts('.ends span')).toEqual(['0 min', '50 min', '0 min', '30 min']);

    const searches = page().querySelectorAll<HTMLInputElement>('input[type=search]');
    const [nameSearch, , allergenSearch] = searches;
    const reset = () => controlNamed('Reset filters', page()).click();

    writeInto(nameSearch, 'crème');
    expect(await shown()).toEqual(['Crème']);
    reset();
    await shown();
    controlNamed('milk', page()).click();
    writeInto(allergenSearch, ' EGG '); // what it hides still counts
    expect(await texts('orvel-tag')).toEqual(['dessert', 'fish', 'egg']);
    expect(await shown()).toEqual(['apple pie', 'Trout']);
    controlNamed('dessert', page()).click();
    expect(await shown()).toEqual(['apple pie']);
    reset();
    await shown();
    writeInto(controlNamed('Preparation Time', page()), '20');
    expect(await shown()).toEqual(['Bread', 'Crème', 'Trout']);
    writeInto(controlNamed('Cooking Time', page()), '10');
    expect(await shown()).toEqual(['Bread', 'Trout']);
    controlNamed('egg', page()).click();
    expect(await texts('orvel-tile-wrapper, orvel-empty-state h2')).toEqual(['No results']);
    reset();
    await shown();
    controlNamed('Name ↓', page()).click();
    expect(await shown()).toEqual(['Trout', 'Crème', 'Bread', 'apple pie']);
  });

  it('tells a failure from an empty book', async () => {
    const { page, texts } = await openLibrary('/recipe-book');
    expect(await texts('orvel-skeleton')).toHaveLength(3);
    refuse(BOOK);
    expect(await texts('orvel-empty-state h2')).toEqual(['An error has occurred']);
    controlNamed('Try again', page()).click();
    answer(BOOK, []);
    expect(await texts('orvel-empty-state h2')).toEqual(["We're cooking up something great!"]);
  });
});

describe('A recipe', () => {
  const soup = (details: Partial<RecipeCardDetailsReply> = {}): RecipeCardDetailsReply => ({
    id: 1,
    name: 'Soup',
    ...details,
  });

  it.each([
    { allergens: [{ name: 'Milk' }, { name: 'Egg' }], shown: 'Milk, Egg' },
    { allergens: [], shown: '' },
    { allergens: null, shown: 'Not known. Ask the kitchen.' },
  ])('says of the allergens $allergens: "$shown"', async ({ allergens, shown }) => {
    const { texts } = await openLibrary('/recipe-book/recipe-card/1');
    await texts('h1');
    answer(SOUP, soup({ allergens }));
    expect(await texts('.allergens')).toEqual([shown]);
  });

  it('leaves nothing of the former one, whether it arrives or not', async () => {
    const { open, page, texts } = await openLibrary('/recipe-book/recipe-card/1');
    answer(SOUP, soup({ allergens: [{ name: 'Milk' }], steps: [{ id: 9, text: 'Stir.' }] }));
    expect(await texts('h1, .allergens, .preparation tr')).toEqual(['Soup', 'Milk', '1Stir.']);
    await open('/document-library/recipe-book/recipe-card/2');
    expect(await texts('h1, h3, .allergens, tr')).toEqual([]);
    refuse(`${BOOK}/2`, 404);
    expect(await texts('h1, h2, h3, .allergens, tr')).toEqual(['An error has occurred']);
    controlNamed('Try again', page()).click();
    answer(`${BOOK}/2`, soup({ id: 2, name: 'Bread', allergens: [{ name: 'Gluten' }] }));
    expect(await texts('h1, .allergens')).toEqual(['Bread', 'Gluten']);
  });

  it.each([
    {
      prep_time: 20,
      cooking_time: 35,
      shown: ['Prep time: 20 minutes', 'Cooking time: 35 minutes', '20 min 35 min'],
    },
    { prep_time: null, cooking_time: 35, shown: ['Cooking time: 35 minutes', '35 min'] },
    { prep_time: 0, cooking_time: undefined, shown: [] },
  ])('names the times that it takes: $shown', async ({ shown, ...times }) => {
    const { texts } = await openLibrary('/recipe-book/recipe-card/1');
    answer(SOUP, soup(times));
    expect(await texts('.detail, .times')).toEqual(shown);
  });

  it('has a bookmark that tells what the service holds', async () => {
    const { page, texts } = await openLibrary('/recipe-book/recipe-card/1');
    answer(SOUP, soup({ favourite: false }));
    await texts('h1');
    const bookmark = controlNamed('Favourites', page());
    const save = async (reply: () => void) => {
      bookmark.click();
      await texts('h1');
      reply();
      await texts('h1');
      return bookmark.getAttribute('aria-pressed');
    };
    expect(await save(() => refuse('/v1/lxp/favourites/add_to_favourites'))).toBe('false');
    expect(await save(() => answer('/v1/lxp/favourites/add_to_favourites', {}))).toBe('true');
  });

  it('has no bookmark where the service knows of none', async () => {
    const { texts } = await openLibrary('/recipe-book/recipe-card/1');
    answer(SOUP, soup());
    expect(await texts('h1, orvel-favourite-button')).toEqual(['Soup']);
  });
});
