export * from './controls';
export * from './settings';
export * from './texts';
