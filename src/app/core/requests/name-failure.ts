import { HttpErrorResponse } from '@angular/common/http';

/** The text for a failure that the screen has none for. */
export const nameFailure = (failure: unknown): string =>
  failure instanceof HttpErrorResponse && !failure.status ? 'error.no-connection-title' : 'common.error';
