import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NEVER, Observable, Subject, defer, of, throwError } from 'rxjs';
import { SessionService } from '../auth/session.service';
import { toasts } from '../testing';
import { UnsentTextsService } from '../text/unsent-texts.service';
import { searchList } from './outbox.service';
import { Sending } from './sending';

interface Thanks {
  id: number;
  text: string;
}

const NO_ANSWER = new HttpErrorResponse({ status: 0 });
const REFUSAL = new HttpErrorResponse({ status: 422 });

describe('Sending', () => {
  const create = (name?: string) => TestBed.runInInjectionContext(() => new Sending(name));

  it('sends once until there is an answer, also from another dialog about the same', () => {
    const answer = new Subject<void>();
    const requests = vi.fn();
    const send = (sending: Sending, about: number) =>
      sending.send(
        defer(() => {
          requests(about);
          return answer;
        }),
        { about, success: 'Booked' },
      );
    const [dialog, otherDialog] = [create('booking'), create('booking')];
    send(dialog, 801);
    send(dialog, 801);
    send(otherDialog, 801);
    send(otherDialog, 802);
    expect(requests.mock.calls).toEqual([[801], [802]]);
    expect([otherDialog.isSending(801), create().isSending(801)]).toEqual([true, false]);
    const isLostWithTab = () => TestBed.inject(UnsentTextsService).areThere();
    expect(isLostWithTab()).toBe(true);
    answer.next();
    answer.complete();
    expect([dialog.isSending(801), isLostWithTab(), toasts()]).toEqual([false, false, ['Booked']]);
  });

  it('keeps a text for its writer when a phone ends the app before it has arrived', () => {
    const texts = TestBed.inject(UnsentTextsService);
    texts.takeLost('ana@hotel.example');
    create().send(NEVER, { text: 'Half past eight?' });
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
    document.dispatchEvent(new Event('visibilitychange'));
    const found = ['bo', 'ana'].map((name) => texts.takeLost(`${name}@hotel.example`));
    expect(found).toEqual([undefined, 'Half past eight?']);
  });

  it('tells of a failure and lets the user try again, but never tells the next user', () => {
    const sending = create();
    sending.send(
      throwError(() => REFUSAL),
      { failure: 'Not booked' },
    );
    expect([sending.isSending(), toasts()]).toEqual([false, ['Not booked']]);

    const answer = new Subject<void>();
    const onSuccess = vi.fn();
    const giveBack = vi.fn();
    sending.send(answer, { success: 'Booked', onSuccess, onFailure: giveBack });
    const session = TestBed.inject(SessionService);
    session.ended$.subscribe(() =>
      expect([giveBack.mock.calls.length, sending.isSending()]).toEqual([1, false]),
    );
    session.renew();
    answer.next();
    expect([sending.isSending(), onSuccess.mock.calls.length, toasts()]).toEqual([false, 0, ['Not booked']]);
  });

  it('reports what it could not read, as that is no fault of the connection', () => {
    const handleError = vi.spyOn(TestBed.inject(ErrorHandler), 'handleError').mockReturnValue();
    create().send(throwError(() => new TypeError()));
    expect([toasts(), handleError.mock.calls.length]).toEqual([['common.error'], 1]);
  });

  it('says so when nobody can tell whether it has arrived', () => {
    for (const failure of [NO_ANSWER, REFUSAL]) {
      create().send(
        throwError(() => failure),
        { unanswered: 'Perhaps', failure: 'No' },
      );
    }
    expect(toasts()).toEqual(['Perhaps', 'No']);
  });

  describe('without an answer', () => {
    let stored: Thanks[];
    let isListShown: boolean;
    let isConnected: boolean;
    let sendCount: number;
    const whenConnected = <Answer>(answer: () => Answer): Observable<Answer> =>
      defer(() => (isConnected ? of(answer()) : throwError(() => NO_ANSWER)));
    const thank = (text: string, isStored: boolean, connects = true): Thanks | undefined => {
      let answer: Thanks | undefined;
      const request$ = defer(() => {
        sendCount++;
        if (isStored) stored = [{ id: stored.length + 1, text }, ...stored];
        isConnected = connects;
        return throwError(() => NO_ANSWER);
      });
      const search = searchList(
        whenConnected(() => stored),
        (thanks) => thanks.text === text,
        isListShown ? stored : undefined,
      );
      create('thanks').send(request$, { search, onSuccess: (thanks) => (answer = thanks) });
      return answer;
    };

    beforeEach(() => {
      stored = [{ id: 1, text: 'Thank you!' }];
      isListShown = true;
      isConnected = true;
      sendCount = 0;
    });

    it.each([
      { list: 'a list on the screen', isShown: true },
      { list: 'a list that nobody has seen yet', isShown: false },
    ])('finds what has arrived in $list, and not what was there before', ({ isShown }) => {
      isListShown = isShown;
      expect(thank('Thank you!', true)?.id).toBe(2);
      expect(thank('Thank you!', false)).toBeUndefined();
      expect(toasts()).toEqual(['error.no-connection-title']);
    });

    it('sends nothing again before it could look whether the first try has arrived', () => {
      expect(thank('Thank you!', true, false)).toBeUndefined();
      expect(thank('Thank you!', true)).toBeUndefined(); // still without a connection
      isConnected = true;
      expect(thank('Thank you!', true)?.id).toBe(2);
      expect(sendCount).toBe(1);
      thank('Thank you!', true); // once more, on purpose
      expect(sendCount).toBe(2);
    });

    it('sends again what has not arrived', () => {
      thank('Thank you!', false, false);
      isConnected = true;
      expect(thank('Thank you!', true)?.id).toBe(2);
      expect(sendCount).toBe(2);
    });
  });
});
