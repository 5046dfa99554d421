export * from './chat.service';
