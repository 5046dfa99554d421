export * from './icons/chat-service.token';
export * from './icons/icon-set';
