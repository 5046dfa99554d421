import { FilterSettings } from '@app/tiles';

export enum FiltersGroupType {
  Required = 'required',
  Recommended = 'recommended',
  ExploreLearning = 'exploreLearning',
  Favourites = 'favourites',
}

/** What each list of learning can be filtered and sorted by. */
export const filtersGroupConfig: Readonly<Record<FiltersGroupType, FilterSettings>> = {
  [FiltersGroupType.Required]: {
    filterBloks: ['searchControl', 'dateControl', 'typeControl', 'statusControl', 'orderByControl'],
    order: { dueDate: 'tiles.filter.order-by.dueDate', type: 'tiles.filter.order-by.type' },
  },
  [FiltersGroupType.Recommended]: { filterBloks: ['searchControl', 'typeControl'], order: null },
  [FiltersGroupType.ExploreLearning]: {
    filterBloks: ['searchControl', 'resourceTypeControl', 'tagsControl', 'durationControl', 'orderByControl'],
    order: {
      createdOn: 'tiles.filter.order-by.date',
      learningType: 'tiles.filter.order-by.type',
      title: 'tiles.filter.order-by.title',
    },
  },
  [FiltersGroupType.Favourites]: { filterBloks: ['searchControl', 'resourceTypeControl'], order: null },
};
