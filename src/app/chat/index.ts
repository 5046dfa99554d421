export * from './chat-search-type';
export * from './chat.service';
