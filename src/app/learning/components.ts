export * from './item-details/learning-item-details-drawer.component';
