export * from '../configuration/testing/configuration';
export * from './controls';
export * from './settings';
export * from './texts';
