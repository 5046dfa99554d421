import { Injectable, inject } from '@angular/core';
import { environment } from '../settings/environment';
import { TelemetryService } from './telemetry.service';

/** Notes for developers. Errors never leave the device from here. */
@Injectable({ providedIn: 'root' })
export class LoggingService {
  private readonly telemetry = inject(TelemetryService);

  logError(message: string, stack: string): void {
    if (!environment.production) console.error(`LoggingService: ${message} , stack: ${stack}`);
  }

  logInfo(message: string): void {
    if (!environment.logs) return;
    this.telemetry.trackTrace(message);
    console.log(`LoggingService: ${message}`);
  }
}
