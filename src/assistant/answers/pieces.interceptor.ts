import { HttpErrorResponse, HttpEvent, HttpEventType, HttpInterceptorFn } from '@angular/common/http';
import { Observable, ReadableStreamLike, from, map } from 'rxjs';
import { fromFetch } from 'rxjs/fetch';

/**
 * Has each progress event of a text hold only what is new. Angular's hold all that has come so far, so the
 * browser copies a long answer once for every word of it.
 */
export const piecesInterceptor: HttpInterceptorFn = (request, next) => {
  const { method, headers, urlWithParams, reportProgress, responseType } = request;
  if (!reportProgress || responseType !== 'text') return next(request);
  return fromFetch(urlWithParams, {
    method,
    headers: Object.fromEntries(headers.keys().map((name) => [name, headers.get(name)!])),
    body: request.serializeBody() as string,
    selector: (response) => (response.ok ? readPieces(response) : refuse(response)),
  });
};

const readPieces = ({ body }: Response): Observable<HttpEvent<unknown>> =>
  from(body!.pipeThrough(new TextDecoderStream()) as ReadableStreamLike<string>).pipe(
    map((partialText) => ({ type: HttpEventType.DownloadProgress, loaded: partialText.length, partialText })),
  );

async function refuse(response: Response): Promise<never> {
  throw new HttpErrorResponse({ status: response.status, error: await response.text() });
}
