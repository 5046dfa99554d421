export * from './calendar-date.service';
export * from './item-details/learning-item.service';
export * from './resource-management.service';
