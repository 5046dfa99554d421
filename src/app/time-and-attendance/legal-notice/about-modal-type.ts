/** Which legal text a dialog shows. */
export enum AboutModalType {
  TERMS_OF_USE = 'terms-of-use',
  PRIVACY_POLICY = 'privacy-policy',
  LEGAL_WARNING = 'legal-warning',
}
