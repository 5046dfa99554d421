export * from './news/news-details.component';
