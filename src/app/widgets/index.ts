export * from './multiselect/multiselect-option';
export * from './multiselect/multiselect-user-option';
export * from './validators/limits';
export * from './validators/selection-validators';
export * from './validators/text-validators';
