import { ErrorHandler, Injectable, inject } from '@angular/core';
import { SessionOverError, TelemetryService, environment } from '@app/core';

/** Reports what nobody has caught. */
@Injectable()
export class TelemetryErrorHandler implements ErrorHandler {
  private readonly telemetry = inject(TelemetryService);

  handleError(error: unknown): void {
    if (error instanceof SessionOverError) return;
    this.telemetry.trackException(error);
    if (!environment.production) console.error('ERROR', error);
  }
}
