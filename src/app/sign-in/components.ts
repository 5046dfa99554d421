export * from './account-link/user-verification.component';
