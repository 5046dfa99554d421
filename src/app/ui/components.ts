export * from './icons/chat-button.component';
export * from './icons/dot.component';
export * from './icons/fab-button.component';
export * from './icons/fab.component';
export * from './icons/floating-button.component';
export * from './icons/orvel-icon-button.component';
export * from './icons/orvel-icon.component';
export * from './icons/sidebar-button.component';
