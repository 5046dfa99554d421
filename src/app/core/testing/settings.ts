import { environment } from '../settings/environment';
import { Environment } from '../settings/settings.schema';

/** Gives the tests of a file, or of a `describe`, deployment settings of their own. */
export function useSettings(settings: Partial<Environment>): void {
  const original = { ...environment };
  beforeEach(() => void Object.assign(environment, settings));
  afterEach(() => void Object.assign(environment, original));
}
