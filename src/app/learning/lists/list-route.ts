import { inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { LearningSection, RouteDataKey } from '@app/core';
import { Tile } from '@app/tiles';

/** What the route says of the list that it opens: in which area, and for which kinds of items. */
export function injectListRoute(section: LearningSection) {
  const { data } = inject(ActivatedRoute).snapshot;
  const types: readonly string[] | undefined = data[RouteDataKey.AllowedItemTypes];
  return {
    activeTab: (data[RouteDataKey.Feature] ?? section) as LearningSection,
    isAllowed: ({ type = '' }: Tile) => !types?.length || types.includes(type),
  };
}
