import { HttpErrorResponse } from '@angular/common/http';

/** Whether a service won't accept the credentials. To a used-up refresh token it answers with 400. */
export const areCredentialsRefused = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse && [400, 401, 403].includes(failure.status);
