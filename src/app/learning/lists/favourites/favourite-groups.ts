import { Tile, TileDetailType, TileHeightKey } from '@app/tiles';

/** Items of one type, or learning of one kind. */
interface FavouriteGroup {
  /** A translation key. */
  heading: string;
  height: TileHeightKey;
  type?: string;
  learningType?: string;
}

/** In the order of the page. */
export const FAVOURITE_GROUPS: readonly FavouriteGroup[] = [
  { heading: 'tile.module', height: 'tile300', type: 'module' },
  { heading: 'menu.news', height: 'tile420', type: 'news' },
  { heading: 'label.noticeboard', height: 'tile300', type: 'noticeboard' },
  { heading: 'tile.pdf-image', height: 'tile418', learningType: 'pdf' },
  { heading: 'learning.details.link', height: 'tile418', learningType: 'link' },
  { heading: 'learning.details.image', height: 'tile418', learningType: 'image' },
  { heading: 'learning.details.video', height: 'tile418', learningType: 'video' },
  { heading: 'tile.soundcloud', height: 'tile418', learningType: 'soundcloud' },
  { heading: 'tile.powerpoint', height: 'tile418', learningType: 'powerpoint' },
  { heading: 'favourites.learning.modules-title', height: 'tile418', learningType: 'module' },
  { heading: 'tile.job-role', height: 'tile300', type: 'job-role' },
  { heading: 'tile.competence', height: 'tile300', type: 'competence' },
  { heading: 'tile.collection', height: 'tile300', type: 'collection' },
  { heading: 'tile.recipe-card', height: 'tile300', type: 'recipe-card' },
];

export function isInGroup(tile: Tile, { type, learningType }: FavouriteGroup): boolean {
  return type ? tile.type === type : isLearning(tile) && tile.learningType === learningType;
}

const isLearning = ({ type }: Tile) =>
  type === TileDetailType.Learning || type === TileDetailType.BitesizeContent;

/** The favourite as its card shows it: the filters know every item by a kind of content, its card only by a real one. */
export function toFavouriteCard(tile: Tile): Tile {
  const { id, type, title, slugTitle, imageUrl, isFavourite, resourceType, topPoints } = tile;
  const card = { id, type, title, slugTitle, imageUrl, isFavourite };
  if (type === TileDetailType.Collection) return card;
  if (!isLearning(tile)) return { ...tile, learningType: resourceType };
  const isBitesizeLearning = type === TileDetailType.BitesizeContent;
  return { ...card, learningType: resourceType, topPoints, isBitesizeLearning };
}
