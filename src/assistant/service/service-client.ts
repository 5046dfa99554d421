import { HttpClient, HttpContext, HttpEvent, HttpParams, HttpResponse } from '@angular/common/http';
import { Directive, inject } from '@angular/core';
import { Observable } from 'rxjs';
import { ApiConfiguration } from './api-configuration';
import { toQuery } from './to-query';

/** How much of an answer the caller wants to see. */
interface Observed<Reply> {
  body: Reply;
  response: HttpResponse<Reply>;
  events: HttpEvent<Reply>;
}

interface CallOptions {
  httpHeaderAccept?: string;
  context?: HttpContext;
}

type Call<Reply, Given extends unknown[]> = <How extends keyof Observed<Reply> = 'body'>(
  ...args: [...Given, observe?: How, reportProgress?: boolean, options?: CallOptions]
) => Observable<Observed<Reply>[How]>;

/** Which of the parameters are no part of the path. */
interface Sent<Parameters> {
  body?: keyof Parameters;
  /** Goes out as a form with this one part. */
  upload?: keyof Parameters;
  query?: keyof Parameters;
}

const JSON_TYPE = 'application/json';
const isJson = (mediaType: string) => /^(application\/|[^;/]+\/[^;]+\+)json\s*(;|$)/i.test(mediaType);

/** The rules by which all requests to the assistant's service are made, but for the answers that it streams. */
@Directive()
export abstract class ServiceClient {
  private readonly http = inject(HttpClient);
  private readonly configuration = inject(ApiConfiguration);

  /** An operation without parameters. */
  protected plainOperation<Reply>(name: string, method: string, path: string): Call<Reply, []> {
    const call = this.operation<object, Reply>(name, method, path);
    return (...how) => call({}, ...how);
  }

  /** The path names its parameters in braces. */
  protected operation<Parameters extends object, Reply>(
    name: string,
    method: string,
    path: string,
    { body, upload, query }: Sent<Parameters> = {},
  ): Call<Reply, [parameters: Parameters]> {
    return (parameters, observe, reportProgress = false, { httpHeaderAccept = JSON_TYPE, context } = {}) => {
      const read = (key: keyof Parameters | string): unknown => {
        const value = parameters[key as keyof Parameters];
        if (value == null)
          throw new Error(`Required parameter ${String(key)} was null or undefined when calling ${name}.`);
        return value;
      };
      const address = path.replace(/{(\w+)}/g, (_, key: string) => encodeURIComponent(String(read(key))));
      return this.http.request(method, this.configuration.basePath + address, {
        body: upload ? toForm(String(upload), read(upload) as Blob) : body && read(body),
        headers: { Accept: httpHeaderAccept, ...(body && { 'Content-Type': JSON_TYPE }) },
        params: query ? toQuery(parameters[query], String(query)) : new HttpParams(),
        responseType: responseTypeOf(httpHeaderAccept) as 'json',
        observe: (observe ?? 'body') as 'body',
        reportProgress,
        context,
      }) as Observable<never>;
    };
  }
}

function responseTypeOf(accept: string): 'text' | 'json' | 'blob' {
  if (accept.startsWith('text')) return 'text';
  return isJson(accept) ? 'json' : 'blob';
}

function toForm(name: string, file: Blob): FormData {
  const form = new FormData();
  form.append(name, file);
  return form;
}
