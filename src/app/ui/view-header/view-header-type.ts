export type ViewHeaderType = 'primary' | 'secondary' | 'drawer' | 'chat';
