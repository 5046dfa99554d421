export * from '../configuration/testing/configuration';
export * from './controls';
export * from './server';
export * from './settings';
export * from './texts';
