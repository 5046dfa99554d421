import { ErrorHandler, Injectable, inject } from '@angular/core';
import { SessionOverError, TelemetryService, environment } from '@app/core';

/** The browser's remark that an element changed its size while its size was being told. It goes on a frame later. */
const isResizeRemark = (error: unknown) =>
  error instanceof Error && error.message.includes('ResizeObserver loop');

/** Reports what nobody has caught. */
@Injectable()
export class TelemetryErrorHandler implements ErrorHandler {
  private readonly telemetry = inject(TelemetryService);

  handleError(error: unknown): void {
    if (error instanceof SessionOverError || isResizeRemark(error)) return;
    this.telemetry.trackException(error);
    if (!environment.production) console.error('ERROR', error);
  }
}
