export * from './icons/orvel-icon.component';
