export * from './feed/image-preview/image-preview.directive';
export * from './feed/overlay-tooltip/overlay-tooltip.directive';
export * from './feed/post-drawer/post-drawer.component';
export * from './feed/reactions/post-reaction-tooltip.component';
export * from './feed/rooms/button-channel.component';
export * from './news/news-details.component';
export * from './profile-lists/profile-lists.component';
export * from './recognitions/give-recognition/give-recognition-drawer.component';
