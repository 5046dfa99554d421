import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { TelemetryService } from './telemetry.service';

it.each([
  { error: new HttpErrorResponse({ status: 500, url: '/posts' }), message: /^Http failure.*\/posts: 500/ },
  { error: 'No such post', message: /^No such post$/ },
  { error: null, message: /^null$/ },
])('reports $error with a message', ({ error, message }) => {
  const client = { trackTrace: vi.fn(), trackException: vi.fn() };
  const telemetry = TestBed.inject(TelemetryService);
  telemetry.client = client;
  telemetry.trackException(error);
  const exception = expect.objectContaining({ message: expect.stringMatching(message) });
  expect(client.trackException).toHaveBeenCalledWith({ exception });
});
