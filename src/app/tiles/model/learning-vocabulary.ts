/** Progress of a learning item or a goal. Tiles compare it without regard to case. */
export enum LearningStatus {
  notStarted = 'NOT STARTED',
  inProgress = 'IN PROGRESS',
  completed = 'COMPLETE',
}

/** Keyed by what `learningType` holds. */
export const LearningResourceTypeIcon: Readonly<Record<string, string | undefined>> = {
  video: 'youtube',
  pdf: 'file-attachement',
  link: 'link',
  image: 'image',
  module: 'computer',
  soundcloud: 'headphones',
  powerpoint: 'powerpoint',
  optional: 'computer',
};
