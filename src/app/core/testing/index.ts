export * from '../configuration/testing/configuration';
export * from './controls';
export * from './features';
export * from './server';
export * from './settings';
export * from './texts';
