export * from './resource-management.service';
