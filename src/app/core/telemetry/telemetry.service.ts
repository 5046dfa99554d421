import { Injectable } from '@angular/core';

/** The part of the telemetry library that the app calls. */
export interface TelemetryClient {
  trackTrace(trace: { message: string }): void;
  trackException(exception: { exception: Error }): void;
}

/** Hands records to the telemetry client. Without one, as in a deployment without a key, they are dropped. */
@Injectable({ providedIn: 'root' })
export class TelemetryService {
  client: TelemetryClient | null = null;

  trackTrace(message: string): void {
    this.client?.trackTrace({ message });
  }

  trackException(error: unknown): void {
    // A failed request is no `Error`, but has a message like one.
    const message = (error as Error | null)?.message ?? String(error);
    this.client?.trackException({ exception: error instanceof Error ? error : new Error(message) });
  }
}
