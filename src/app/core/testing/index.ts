export * from '../configuration/testing/configuration';
export * from './actions';
export * from './controls';
export * from './features';
export * from './server';
export * from './settings';
export * from './texts';
export * from './toasts';
