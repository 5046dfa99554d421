/** What a route may tell the list page that it opens. */
export enum RouteDataKey {
  /** The `LearningSection` whose tab is active. */
  Feature = 'feature',
  /** The types of tile that the page shows. */
  AllowedItemTypes = 'allowedLearningItemTypes',
}
