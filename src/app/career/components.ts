export * from './job-roles/job-role-details.component';
