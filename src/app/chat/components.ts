export * from './drawer/chats.component';
