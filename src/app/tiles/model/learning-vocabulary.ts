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
