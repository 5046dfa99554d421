/** What lies in the browser's local storage, beside the device's own store. */
export enum LocalKey {
  LoginBackgroundDesktop = 'login-background-desktop',
  LoginBackgroundMobile = 'login-background-mobile',
  BrandColor = 'brand-color',
  IsZunoPending = 'is-zuno-pending',
  IsZunoOnly = 'is-zuno-only',
  AvailableOperators = 'operator.available-operators',
  LastOperatorType = 'last-operator-type',
  HasDeclinedLegalNotice = 'operator.has-declined-legal-notice',
  NewestTokens = 'newest-tokens',
  /** There since a single sign-on has ended here, until the provider has asked the next user who they are. */
  AsksForPassword = 'asks-for-password',
}

/** A record kept as JSON text; null when there is none or it can't be read. */
export function readLocalRecord<T>(key: LocalKey): T | null {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null') as T | null;
  } catch {
    return null;
  }
}

/** Whoever has only closed the app leaves this to the next user of the device. */
export function forgetOperator(): void {
  for (const key of [LocalKey.IsZunoPending, LocalKey.IsZunoOnly, LocalKey.LastOperatorType])
    localStorage.removeItem(key);
}

/** Notes what lies under these keys now. Calling the result brings it back. */
export function keepLocalValues(keys: LocalKey[]): () => void {
  const values = keys.map((key) => [key, localStorage.getItem(key)] as const);
  return () => {
    for (const [key, value] of values) {
      if (value === null) localStorage.removeItem(key);
      else localStorage.setItem(key, value);
    }
  };
}
