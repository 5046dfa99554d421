import {
  HttpClient,
  HttpDownloadProgressEvent,
  HttpErrorResponse,
  HttpEvent,
  HttpEventType,
} from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable, TimeoutError, catchError, defer, filter, mergeMap, throwError, timeout } from 'rxjs';
import { ApiConfiguration } from '../service/api-configuration';
import type {
  AssistantRequestBodyDTO,
  SmartAnalysisAgenticBody,
  SmartAnalysisBody,
  StreamingAgentResponseDTO,
  StreamingResponseDTO,
} from '../service/records';
import { JsonStream } from './json-stream';

const TIMEOUT_DURATION = 60_000;
const REALTIME_ADDRESS = 'https://api.openai.com/v1/realtime';

export const UNEXPECTED_ERROR = 'Unexpected error';

export interface StreamError {
  /** For the user. */
  detail: string;
}

const isProgress = (event: HttpEvent<string>): event is HttpDownloadProgressEvent =>
  event.type === HttpEventType.DownloadProgress;

/** Asks questions, and hands out the answers piece by piece. Whoever stops listening ends the request. */
@Injectable({ providedIn: 'root' })
export class FetchEndpointsService {
  private readonly http = inject(HttpClient);
  private readonly configuration = inject(ApiConfiguration);

  assistantStreamingAssistantStreamingPost(body: AssistantRequestBodyDTO): Observable<StreamingResponseDTO> {
    return this.streamFetch('POST', '/assistant-streaming', body);
  }

  startSmartAnalysisSmartanalysisStreamingPost(body: SmartAnalysisBody): Observable<StreamingResponseDTO> {
    return this.streamFetch('POST', '/smartanalysis-streaming', body);
  }

  startSmartAnalysisAgentsSmartanalysisAgentsPost(
    body: SmartAnalysisAgenticBody,
  ): Observable<StreamingAgentResponseDTO> {
    return this.streamFetch('POST', '/smartanalysis-agents', body);
  }

  startSmartAnalysisAgentsStreamingSmartanalysisAgentsPost(
    body: SmartAnalysisAgenticBody,
  ): Observable<StreamingResponseDTO> {
    return this.streamFetch('POST', '/smartanalysis-suggestions', body);
  }

  /** Opens a call with the realtime voice service, which knows the user by the key of the session alone. */
  async exchangeOpenAIWebRTCSdp(ephemeralKey: string, offer: string): Promise<string> {
    const response = await fetch(REALTIME_ADDRESS, {
      method: 'POST',
      body: offer,
      headers: { Authorization: `Bearer ${ephemeralKey}`, 'Content-Type': 'application/sdp' },
    });
    if (!response.ok) throw new Error(`OpenAI API error: ${response.status} ${response.statusText}`);
    return response.text();
  }

  private streamFetch<Piece>(method: string, path: string, body: object): Observable<Piece> {
    return defer(() => {
      const stream = new JsonStream();
      return this.http
        .request(method, this.configuration.basePath + path, {
          body,
          headers: { 'Content-Type': 'application/json' },
          observe: 'events',
          reportProgress: true,
          responseType: 'text',
        })
        .pipe(
          timeout({ each: TIMEOUT_DURATION }),
          filter(isProgress),
          mergeMap(({ partialText }) => stream.read(partialText ?? '') as Piece[]),
        );
    }).pipe(
      catchError((error: unknown) => {
        console.error(error);
        return throwError(() => fetchExceptionToHttpException(error));
      }),
    );
  }
}

function fetchExceptionToHttpException(error: unknown): StreamError {
  if (error instanceof TimeoutError)
    return { detail: 'The server is taking too long to respond. Please try again.' };
  const detail = error instanceof HttpErrorResponse && readDetail(error.error);
  return { detail: detail ? `Error ${error.status}: ${detail}` : UNEXPECTED_ERROR };
}

/** Between us and the service there may be others who answer with a page. */
function readDetail(body: unknown): string | undefined {
  try {
    const { detail } = JSON.parse(String(body));
    return typeof detail === 'string' ? detail : undefined;
  } catch {
    return undefined;
  }
}
