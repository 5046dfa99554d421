export * from './item-details/learning-item.service';
export * from './resource-management.service';
