export * from './tooltip/orvel-tooltip.directive';
