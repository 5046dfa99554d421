export * from './icons/icon-set';
