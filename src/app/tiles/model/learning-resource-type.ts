/** What an item of explore learning consists of. */
export enum LearningResourceType {
  video = 'video',
  pdf = 'pdf',
  link = 'link',
  image = 'image',
  module = 'module',
  soundcloud = 'soundcloud',
  powerpoint = 'powerpoint',
  optional = 'optional',
}
