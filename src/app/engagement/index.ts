export * from './feed/feed.models';
export * from './feed/feed.service';
export * from './feed/mentions/cut-text.pipe';
export * from './feed/mentions/inner-html-space.pipe';
export * from './feed/mentions/mention-markup';
export * from './news/news-tile.mapper';
export * from './news/news.service';
export * from './recognitions/give-recognition/give-recognition.service';
