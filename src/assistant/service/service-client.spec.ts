import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideAssistantServer } from '../testing';
import { AssistantMessageService } from './assistant-message.service';
import { AssistantService } from './assistant.service';
import { UtilitiesService } from './utilities.service';

const lastCall = () => TestBed.inject(HttpTestingController).expectOne(() => true).request;

beforeEach(() => TestBed.configureTestingModule({ providers: [provideAssistantServer()] }));

it('sends records as JSON to the address that the parameters give', () => {
  const messageService = TestBed.inject(AssistantMessageService);
  messageService
    .updateMessageSuggestionMessagesMessageIdSuggestionSuggestionIdSelectedPut({
      messageId: 42,
      suggestionId: 7,
      messageSuggestionSelectedBody: { selected: true },
    })
    .subscribe();
  const { method, url, body, headers, responseType } = lastCall();
  expect({ method, url, body, responseType }).toEqual({
    method: 'PUT',
    url: 'https://assistant.example/messages/42/suggestion/7/selected',
    body: { selected: true },
    responseType: 'json',
  });
  expect([headers.get('Accept'), headers.get('Content-Type')]).toEqual([
    'application/json',
    'application/json',
  ]);
});

it('sends nothing without a parameter that it needs', () => {
  const call = () =>
    TestBed.inject(AssistantMessageService).getMessageMessagesMessageIdGet({ messageId: null as never });
  expect(call).toThrow(
    'Required parameter messageId was null or undefined when calling getMessageMessagesMessageIdGet.',
  );
});

it('uploads a recording as the one part of a form, whose type the browser writes', () => {
  TestBed.inject(UtilitiesService)
    .transcribeTranscribePost({ file: new Blob(['la']) })
    .subscribe();
  const { body, headers } = lastCall();
  expect([...(body as FormData).keys()]).toEqual(['file']);
  expect(headers.has('Content-Type')).toBe(false);
});

it.each([
  { accept: 'text/plain', responseType: 'text' },
  { accept: 'application/problem+json; charset=utf-8', responseType: 'json' },
  { accept: 'model/gltf+json', responseType: 'json' },
  { accept: 'audio/ogg', responseType: 'blob' },
])('reads $accept as $responseType', ({ accept, responseType }) => {
  TestBed.inject(AssistantService)
    .createRealtimeSessionCreateRealtimeSessionPost('body', false, { httpHeaderAccept: accept })
    .subscribe();
  expect(lastCall().responseType).toBe(responseType);
});

it.each([
  { mode: 'a/b c', query: '?mode=a%2Fb%20c' },
  { mode: ['x', 'y'], query: '?mode=x&mode=y' },
  { mode: { f: { a: { b: 1 } } }, query: '?f.a.b=1' },
  { mode: new Date('2024-05-01'), query: '?mode=2024-05-01' },
  { mode: null, query: '' },
])('writes $mode into the address as "$query"', ({ mode, query }) => {
  const assistantRequestBodyDTO = { currentProduct: 'orvelpavo', question: 'Who closes?' };
  TestBed.inject(AssistantService)
    .assistantStreamingTestAssistantStreamingTestPost({ mode, assistantRequestBodyDTO })
    .subscribe();
  expect(lastCall().urlWithParams).toBe(`https://assistant.example/assistant-streaming-test${query}`);
});
