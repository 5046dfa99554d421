export * from './calendar-date.service';
export * from './explore/learning.mapper';
export * from './explore/learning.service';
export * from './external-links/external-links.service';
export * from './item-details/learning-item.service';
export * from './resource-management.service';
export * from './training-sessions/training-session.service';
