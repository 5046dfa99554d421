import { TestBed } from '@angular/core/testing';
import { SessionOverError, TelemetryService } from '@app/core';
import { TelemetryErrorHandler } from './telemetry-error-handler';

it('reports an error, but neither an answer that came after its session nor what the browser says about sizes', () => {
  TestBed.configureTestingModule({ providers: [TelemetryErrorHandler] });
  vi.spyOn(console, 'error').mockReturnValue();
  const report = vi.spyOn(TestBed.inject(TelemetryService), 'trackException');
  const handler = TestBed.inject(TelemetryErrorHandler);
  const error = new Error('The clock has stopped.');
  const remark = new Error('ResizeObserver loop completed with undelivered notifications.');
  for (const thrown of [new SessionOverError(), remark, error]) handler.handleError(thrown);
  expect(report.mock.calls).toEqual([[error]]);
});
