import { HttpErrorResponse } from '@angular/common/http';

/** Whether a request may have arrived all the same: the connection broke off, or somebody on the way gave up waiting. */
export const isUnanswered = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse && [0, 502, 503, 504].includes(failure.status);
