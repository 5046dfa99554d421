import { TestBed } from '@angular/core/testing';
import { findAssistantCall, provideAssistantServer, sendPieces } from '../testing';
import { AiProvider } from './ai-provider';

const PATH = '/assistant-streaming';

describe('an answer of the assistant', () => {
  let texts: string[];
  const isOver = vi.fn();

  const ask = () =>
    TestBed.inject(AiProvider)
      .sendAssistantMessage('orvelpavo', 'How do I close the till?')
      .subscribe({ next: ({ text, error }) => texts.push(error ? `! ${text}` : text), complete: isOver });

  beforeEach(() => {
    texts = [];
    isOver.mockReset();
    vi.spyOn(console, 'error').mockReturnValue();
    TestBed.configureTestingModule({ providers: [provideAssistantServer(), AiProvider] });
  });

  it('comes piece by piece, and only to who listens', () => {
    const listening = ask();
    const call = findAssistantCall(PATH);
    sendPieces(call, '{"response":"Count"}{"respon', 'se":"Count the cash"}');
    expect(texts).toEqual(['Count', 'Count the cash']);
    listening.unsubscribe();
    expect(call.cancelled).toBe(true);
  });

  it.each([
    { reply: '{"detail":"busy"}', reason: 'Error 500: busy' },
    { reply: '{"detail":{"code":7}}', reason: 'Unexpected error' },
    { reply: '<h1>Bad gateway</h1>', reason: 'Unexpected error' },
  ])('ends with "$reason" when the service refuses with $reply', ({ reply, reason }) => {
    ask();
    findAssistantCall(PATH).flush(reply, { status: 500, statusText: 'Refused' });
    expect(texts).toEqual([`! ${reason}`]);
    expect(isOver).toHaveBeenCalledOnce();
  });

  it('ends with a reason when something comes that nobody knows', () => {
    ask();
    sendPieces(findAssistantCall(PATH), '{"response":"Wait"}', '{"response":"Wai","internalTool":"oven"}');
    expect(texts).toEqual(['Wait', '! Unexpected error']);
    expect(isOver).toHaveBeenCalledOnce();
  });

  it('comes also with an attachment of an unknown kind', () => {
    ask();
    const attachment = '{"name":"Tour","url":"/tour","type":"film"}';
    sendPieces(findAssistantCall(PATH), `{"response":"Look","attachments":[${attachment}]}`);
    expect(texts).toEqual(['Look']);
  });

  it('ends when nothing has come for a minute, however long it has been coming', () => {
    vi.useFakeTimers();
    ask();
    const call = findAssistantCall(PATH);
    vi.advanceTimersByTime(59_000);
    sendPieces(call, '{"response":"Count"}');
    vi.advanceTimersByTime(59_000);
    expect(texts).toEqual(['Count']);
    vi.advanceTimersByTime(1000);
    expect(texts[1]).toBe('! The server is taking too long to respond. Please try again.');
    expect(call.cancelled).toBe(true);
  });
});
