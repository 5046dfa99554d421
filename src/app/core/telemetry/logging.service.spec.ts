import { TestBed } from '@angular/core/testing';
import { environment } from '../settings/environment';
import { LoggingService } from './logging.service';
import { TelemetryService } from './telemetry.service';

describe('LoggingService', () => {
  it.each([
    { production: false, lines: [['LoggingService: no room , stack: ']] },
    { production: true, lines: [] },
  ])('writes errors to the console, but not in production ($production)', ({ production, lines }) => {
    vi.spyOn(environment, 'production', 'get').mockReturnValue(production);
    const error = vi.spyOn(console, 'error').mockReturnValue();
    TestBed.inject(LoggingService).logError('no room', '');
    expect(error.mock.calls).toEqual(lines);
  });

  it.each([true, false])('sends information to telemetry when logs are on (%s)', (logs) => {
    vi.spyOn(environment, 'logs', 'get').mockReturnValue(logs);
    vi.spyOn(console, 'log').mockReturnValue();
    const client = { trackTrace: vi.fn(), trackException: vi.fn() };
    TestBed.inject(TelemetryService).client = client;
    TestBed.inject(LoggingService).logInfo('started');
    expect(client.trackTrace.mock.calls).toEqual(logs ? [[{ message: 'started' }]] : []);
  });
});
