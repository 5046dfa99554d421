import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import {
  BehaviorSubject,
  EMPTY,
  Observable,
  catchError,
  concat,
  connect,
  defer,
  distinctUntilChanged,
  filter,
  finalize,
  first,
  ignoreElements,
  last,
  map,
  merge,
  mergeMap,
  of,
  retry,
  shareReplay,
  switchMap,
  take,
  tap,
  throttleTime,
  timeout,
  timer,
} from 'rxjs';
import { ASSISTANT_CONFIGURATION } from '../configuration.token';
import type { AssistantMessage, SmartContext } from '../conversation/conversation.models';
import {
  ConversationType,
  MessageInteractionSource,
  MessageInteractionType,
  MessageRole,
  MessageStateType,
  StreamingAgentResponseType,
} from '../vocabulary';
import { AiProvider } from './ai-provider';
import { UNEXPECTED_ERROR } from './fetch-endpoints.service';
import type { StreamingAgentResponse } from './streaming-agent-response.mapper';

/** Quick answers appear at once as a whole, without a mark that somebody is thinking. */
const TIME_LOADING_MESSAGE = 400;
const TIME_BETWEEN_MESSAGES = 40;
/** The user waits for neither of these any longer. */
const CONVERSATION_TIMEOUT = 20_000;
const RECORD_TIMEOUT = 5000;

type Change = Partial<AssistantMessage>;

const isAwaited = ({ role, state }: AssistantMessage) =>
  role === MessageRole.Ai && (state === MessageStateType.WAITING || state === MessageStateType.TYPING);

/** Each piece holds all of the answer so far, so those that come faster than they can be read may be left out. */
const skipHaste = throttleTime<Change>(TIME_BETWEEN_MESSAGES, undefined, { leading: true, trailing: true });

/** The conversation of one panel. A changed message is a new object: otherwise it would not be drawn again. */
@Injectable()
export class ChatbotService {
  private readonly aiProvider = inject(AiProvider);
  private readonly destroyRef = inject(DestroyRef);
  private readonly app = inject(ASSISTANT_CONFIGURATION).app;

  private readonly messages = new BehaviorSubject<AssistantMessage[]>([]);
  readonly messages$ = this.messages.asObservable();
  /** The answer that is on its way. Until it is complete nothing else can be asked. */
  readonly waiting$ = this.messages.pipe(
    map((messages) => messages.find(isAwaited)),
    distinctUntilChanged(),
  );
  /** Changes at once. Buttons only follow when they are drawn anew, and a second tap may come before. */
  readonly isAnswering = toSignal(this.waiting$.pipe(map(Boolean)), { requireSync: true });
  private readonly streamingInfo = new BehaviorSubject<StreamingAgentResponse | undefined>(undefined);
  /** What an agent is doing for the answer. */
  readonly streamingInfo$ = this.streamingInfo.asObservable();
  private readonly smartContext = new BehaviorSubject<SmartContext | undefined>(undefined);
  /** What the page shows, in panels that are about it. */
  readonly smartContext$ = this.smartContext.asObservable();
  private readonly conversationId = new BehaviorSubject<number | undefined>(undefined);
  readonly conversationId$ = this.conversationId.pipe(distinctUntilChanged());
  private readonly initialized = new BehaviorSubject(false);
  /** The stored conversation is there, or none will come. */
  readonly initialized$ = this.initialized.asObservable();
  private needsConversation = true;
  /** Only the stored record of an answer tells of a new conversation's number. So the next question waits for it. */
  private record$: Observable<never> = EMPTY;
  /** What has been typed and not yet sent. */
  readonly draft = signal('');

  /** Has the page's figures explained as soon as it has told them, unless that has been done or is under way. */
  init(type: ConversationType): void {
    const [opening, ...others] = this.messages.value;
    const isExplained = opening && (!opening.error || others.length);
    if (type !== ConversationType.SMART_ANALYSIS || isExplained) return;
    this.messages.next([]);
    this.initialized.next(true);
    const reply = this.createAIMessage({ hidden: false });
    this.smartContext$
      .pipe(
        first((context) => !!context?.payload && !!context.description),
        switchMap(() => this.receiveAnswer(this.getStreamingResponseObservable('', true), reply)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe();
  }

  /** Loads the stored conversation. After a failure the next call tries again, unless something has been asked. */
  initFullAssistant(): void {
    if (!this.needsConversation || this.messages.value.length) return;
    this.needsConversation = false;
    this.initialized.next(false);
    defer(() => this.aiProvider.getCurrentConversation())
      .pipe(
        timeout(CONVERSATION_TIMEOUT),
        finalize(() => this.initialized.next(true)),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe({
        next: ({ id, messages }) => {
          this.conversationId.next(id);
          this.messages.next(
            messages.map((message) => ({ ...message, text: message.text || UNEXPECTED_ERROR })),
          );
        },
        error: (error: unknown) => {
          console.error(error);
          this.needsConversation = true;
        },
      });
  }

  setSmartContext(context: SmartContext): void {
    this.smartContext.next(context);
  }

  startEmptyChat(): void {
    this.needsConversation = false;
    this.record$ = EMPTY;
    this.messages.next([]);
    this.conversationId.next(undefined);
  }

  sendUserMessage(text: string, interactionSource = MessageInteractionSource.Text): void {
    this.append({ role: MessageRole.User, text, interactionSource, state: MessageStateType.LOADED });
    const reply = this.createAIMessage({ hidden: true });
    const appearance$ = timer(TIME_LOADING_MESSAGE).pipe(tap(() => reply.change({ hidden: false })));
    const answer$ = defer(() => this.getStreamingResponseObservable(text, false));
    const conversationId$ = this.conversationId.value ? EMPTY : this.record$;
    this.receiveAnswer(concat(conversationId$, answer$), reply, appearance$)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe();
  }

  /** Asks once more what this message has answered. */
  resendMessage(answer: AssistantMessage): void {
    if (this.isAnswering()) return;
    const messages = this.messages.value;
    const question = messages.slice(0, messages.indexOf(answer)).findLast(({ role }) => role !== answer.role);
    if (question?.text) this.sendUserMessage(question.text);
    else console.error('User input not found');
  }

  /** Keeps what the user has done with an answer. */
  changeMessage(id: number, change: Pick<Change, 'feedback' | 'suggestions'>): void {
    this.messages.next(
      this.messages.value.map((message) => (message.id === id ? { ...message, ...change } : message)),
    );
  }

  private createAIMessage({ hidden }: { hidden: boolean }): Reply {
    return new Reply(
      this.messages,
      this.append({ role: MessageRole.Ai, state: MessageStateType.WAITING, hidden }),
    );
  }

  private append(message: Change & Pick<AssistantMessage, 'role'>): AssistantMessage {
    const appended = {
      text: '',
      product: this.app,
      interactionType: MessageInteractionType.Text,
      interactionSource: MessageInteractionSource.Text,
      createdAt: new Date(),
      conversationId: this.conversationId.value,
      ...message,
    };
    this.messages.next([...this.messages.value, appended]);
    return appended;
  }

  private getStreamingResponseObservable(input: string, isOpening: boolean): Observable<Change> {
    const { app, aiProvider } = this;
    const conversationId = this.conversationId.value;
    const context = this.smartContext.value;
    if (!context) return aiProvider.sendAssistantMessage(app, input, conversationId).pipe(skipHaste);
    const request = { ...context, app, conversationId, input };
    if (!context.domain) return aiProvider.sendSmartMessage(request).pipe(skipHaste);
    if (isOpening) return aiProvider.sendSmartAgentStreamingMessage(request).pipe(skipHaste);
    return aiProvider.sendSmartAgentMessage(request).pipe(mergeMap((event) => this.handleAgent(event)));
  }

  private handleAgent(event: StreamingAgentResponse): Observable<Change> {
    const isFinal = event.type === StreamingAgentResponseType.FINAL_RESPONSE;
    this.streamingInfo.next(isFinal ? undefined : event);
    if (!isFinal) return EMPTY;
    return of({ text: event.content, error: event.error, state: MessageStateType.TYPING });
  }

  private receiveAnswer(
    changes$: Observable<Change>,
    reply: Reply,
    appearance$: Observable<unknown> = EMPTY,
  ): Observable<unknown> {
    return this.showAnswer(changes$, reply, appearance$).pipe(
      connect((answer$) => {
        this.record$ = this.fetchRecord(reply, answer$).pipe(shareReplay(1));
        return merge(answer$, this.record$);
      }),
    );
  }

  /** Whatever happens on the way, the reply is shown in the end, and the next question can be asked. */
  private showAnswer(
    changes$: Observable<Change>,
    reply: Reply,
    appearance$: Observable<unknown>,
  ): Observable<unknown> {
    const growth$ = changes$.pipe(tap((change) => reply.change(change)));
    // The last words are drawn before what can be done with the answer: both at once take a phone too long.
    return merge(appearance$, concat(growth$, timer(TIME_BETWEEN_MESSAGES))).pipe(
      finalize(() => reply.finish()),
    );
  }

  /** Asks for the record once the answer has a number, and if need be once more when the answer is complete. */
  private fetchRecord(reply: Reply, answer$: Observable<unknown>): Observable<never> {
    return answer$.pipe(
      map(() => reply.message.id),
      filter(Boolean),
      take(1),
      switchMap((id) =>
        defer(() => this.aiProvider.getMessage(id)).pipe(
          timeout(RECORD_TIMEOUT),
          retry({ count: 1, delay: () => answer$.pipe(last(null, null)) }),
        ),
      ),
      tap(({ conversationId, createdAt, product }) => {
        if (reply.change({ conversationId, createdAt, product }) && conversationId)
          this.conversationId.next(conversationId);
      }),
      catchError((error: unknown) => {
        console.error(error);
        return EMPTY;
      }),
      ignoreElements(),
    );
  }
}

/** An answer on its way, in the list of messages that shows it. */
class Reply {
  constructor(
    private readonly messages: BehaviorSubject<AssistantMessage[]>,
    public message: AssistantMessage,
  ) {}

  finish(): void {
    const nothing = { text: UNEXPECTED_ERROR, error: true };
    this.change({ state: MessageStateType.LOADED, hidden: false, ...(!this.message.text && nothing) });
  }

  /** Tells whether the conversation still has it. */
  change(change: Change): boolean {
    // The user may have rated it meanwhile, which has made it a new object. Its date is still the same one.
    const current = this.messages.value.find(({ createdAt }) => createdAt === this.message.createdAt);
    if (!current) return false;
    this.message = { ...current, ...change };
    this.messages.next(this.messages.value.map((message) => (message === current ? this.message : message)));
    return true;
  }
}
