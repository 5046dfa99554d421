export * from './toasts/toast.component';
export * from './tooltip/orvel-tooltip.directive';
