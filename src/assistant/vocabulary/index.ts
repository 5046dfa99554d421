export * from './configuration';
export * from './conversation';
export * from './permissions';
