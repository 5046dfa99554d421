import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { EnvironmentProviders, Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';

/** In place of the network: services that wait for a test to answer. */
export function provideServer(): (Provider | EnvironmentProviders)[] {
  return [provideHttpClient(), provideHttpClientTesting()];
}

/** Answers the one call that waits at the end of this address, query included. */
export function answer(path: string, reply: object | null): void {
  findCall(path).flush(reply);
}

/** Has that call fail; status 0 stands for a lost connection. */
export function refuse(path: string, status = 500): void {
  const call = findCall(path);
  if (status) call.flush(null, { status, statusText: 'Refused' });
  else call.error(new ProgressEvent('error'));
}

const findCall = (path: string) =>
  TestBed.inject(HttpTestingController).expectOne(({ urlWithParams }) => urlWithParams.endsWith(path));
