import { HttpEventType, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, TestRequest, provideHttpClientTesting } from '@angular/common/http/testing';
import { EnvironmentProviders, Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ApiConfiguration } from '../service/api-configuration';

/** In place of the network: a service that waits for a test to answer. */
export const provideAssistantServer = (): (Provider | EnvironmentProviders)[] => [
  provideHttpClient(),
  provideHttpClientTesting(),
  { provide: ApiConfiguration, useValue: { basePath: 'https://assistant.example' } },
];

/** The one call to this path that waits for an answer. */
export const findAssistantCall = (path: string): TestRequest =>
  TestBed.inject(HttpTestingController).expectOne(`https://assistant.example${path}`);

/** Lets more of an answer arrive, and leaves it unfinished. */
export function sendPieces(call: TestRequest, ...pieces: string[]): void {
  for (const partialText of pieces)
    call.event({ type: HttpEventType.DownloadProgress, loaded: partialText.length, partialText });
}
