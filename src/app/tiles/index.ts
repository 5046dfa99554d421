export * from './model/accessibility-ids';
export * from './model/learning-vocabulary';
export * from './model/status-words';
export * from './model/tile';
export * from './model/tile-base.directive';
export * from './model/tile-height';
export * from './model/tile-types';
export * from './wrapper/tile-cards.token';
