/** The whole of an address that the identity server may know. */
export const EMAIL_PATTERN =
  /^[A-Za-z0-9'.!#$%&*+,\-/=?^_`{|}~]+@[A-Za-z0-9'.!#$%&*+,\-/=?^_`{|}~]+\.[A-Za-z]{2,}$/;
