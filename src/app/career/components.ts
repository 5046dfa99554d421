export * from './goals/goal-details.component';
export * from './job-roles/job-role-details.component';
export * from './questionnaires/appraisal-details.component';
export * from './questionnaires/workbook-details.component';
