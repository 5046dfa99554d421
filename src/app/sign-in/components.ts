export * from './password-login/password-login.component';
export * from './single-sign-on/oidc-authenticate.component';
export * from './single-sign-on/oidc-callback.component';
