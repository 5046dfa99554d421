import { TestBed } from '@angular/core/testing';
import { SessionOverError, TelemetryService } from '@app/core';
import { TelemetryErrorHandler } from './telemetry-error-handler';

it('reports an error, but no answer that came after its session', () => {
  TestBed.configureTestingModule({ providers: [TelemetryErrorHandler] });
  vi.spyOn(console, 'error').mockReturnValue();
  const report = vi.spyOn(TestBed.inject(TelemetryService), 'trackException');
  const handler = TestBed.inject(TelemetryErrorHandler);
  const error = new Error('The clock has stopped.');
  for (const thrown of [new SessionOverError(), error]) handler.handleError(thrown);
  expect(report.mock.calls).toEqual([[error]]);
});
