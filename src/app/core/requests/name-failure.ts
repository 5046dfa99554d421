import { HttpErrorResponse } from '@angular/common/http';

/** The text for a failure. For one of the connection it is the same on all screens. */
export const nameFailure = (failure: unknown, text = 'common.error'): string =>
  failure instanceof HttpErrorResponse && !failure.status ? 'error.no-connection-title' : text;
