/** What the learning and the time-and-attendance service can send. */
export const ALL_TILE_TYPES: readonly string[] = [
  'appraisal',
  'module',
  'noticeboard',
  'news',
  'basic',
  'workbook',
  'competence',
  'external-training',
  'training-session',
  'training-session-booking',
  'goal',
  'job-role',
  'collection',
  'optional-learning',
  'survey',
  'additional-learning',
  'bitesize-resource',
  'external-link',
  'kiv-staff-next-shift',
  'kiv-staff-working',
  'kiv-staff-finished-shift',
  'kiv-staff-next-holiday',
  'kiv-staff-shift-proposal',
  'knowledge-check',
  'kiv-staff-document',
  'recipe-card',
  'challenge',
  'daily-checks',
];

/** These have a bar in the brand's colour when they have no picture. */
export const LEARNING_TILE_TYPES: readonly string[] = [
  'appraisal',
  'workbook',
  'competence',
  'external-training',
  'goal',
  'collection',
  'module',
  'additional-learning',
  'bitesize-resource',
  'external-link',
  'optional-learning',
  'knowledge-check',
  'noticeboard',
  'survey',
  'recipe-card',
  'challenge',
];

/** These always have the bar. */
export const SCHEDULE_TILE_TYPES: readonly string[] = [
  'basic',
  'training-session',
  'kiv-staff-next-shift',
  'kiv-staff-working',
  'kiv-staff-next-holiday',
  'kiv-staff-shift-proposal',
  'kiv-staff-document',
  'daily-checks',
  'compliance-sop',
];

/** The types that detail views, favourites and the schedule tell apart. */
export enum TileDetailType {
  Learning = 'additional-learning',
  BitesizeContent = 'bitesize-resource',
  ExternalLinks = 'external-link',
  TrainingSession = 'training-session',
  Collection = 'collection',
  Survey = 'survey',
  RecipeCard = 'recipe-card',
  Module = 'module',
  Appraisal = 'appraisal',
  Workbook = 'workbook',
  Competence = 'competence',
  ComplianceSop = 'compliance-sop',
}

// A list page whose route names one of these under `RouteDataKey.AllowedItemTypes` keeps no other types.
export const ALLOWED_LEARNING_ITEM_TYPES: readonly string[] = [
  'collection',
  'module',
  'external-training',
  'knowledge-check',
  'noticeboard',
  'challenge',
];
export const ALLOWED_CAREER_REQUIRED_ITEM_TYPES: readonly string[] = [
  'workbook',
  'appraisal',
  'competence',
  'goal',
  'completed',
];
export const ALLOWED_CAREER_RECOMMENDED_ITEM_TYPES: readonly string[] = [
  'workbook',
  'appraisal',
  'competence',
  'goal',
  'job-role',
  'completed',
];

/** The services write types with underscores, tiles with hyphens. */
export const toTileType = (resourceType: string) => resourceType.replaceAll('_', '-');
export const toResourceType = (tileType: string) => tileType.replaceAll('-', '_');
