export * from './kiv-staff.service';
export * from './kiv-user-data.mapper';
