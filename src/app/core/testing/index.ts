export * from './controls';
export * from './texts';
