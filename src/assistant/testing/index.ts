export * from './replies';
export * from './server';
