import { Injectable, Injector, inject, runInInjectionContext, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import {
  ANSWER_TIMEOUT_MS,
  CHAT_DRAFTS_KEY,
  NotificationService,
  SessionOverError,
  SessionService,
  StorageService,
  UnsentTextsService,
  UserInfo,
  whenIdle,
} from '@app/core';
import {
  BehaviorSubject,
  Observable,
  Subject,
  Subscription,
  defer,
  filter,
  first,
  firstValueFrom,
  from,
  merge,
  race,
  retry,
  switchMap,
  takeUntil,
  tap,
  timeout,
  timer,
} from 'rxjs';
import type { ChatIdentity } from './chat-identity';
import type { ChatConnection } from './connection/chat-connection';
import { growingPause } from './growing-pause';

/** What the chat panel shows; "off" closes it. */
export type ChatView = 'off' | 'list' | 'chat' | 'create' | 'details';

/** By then a slow phone has asked for all that the home page shows. */
const HOME_FIRST_MS = 1500;

/**
 * The chat of the whole app: what its panel shows, and how much is unread. All else is `ChatConnection`, which comes with
 * the hosted service's client once nobody waits for a page, or with the first need of it.
 */
@Injectable({ providedIn: 'root' })
export class ChatService {
  private readonly injector = inject(Injector);
  private readonly notificationService = inject(NotificationService);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);

  private readonly chatsInitialized = new BehaviorSubject(false);
  private readonly currentView = new BehaviorSubject<ChatView>('off');
  private readonly unreadCount = new BehaviorSubject(0);
  private readonly needed = new Subject<void>();
  /** Whoever waits for the connection waits in vain. */
  private readonly failed = new Subject<void>();
  private readonly identified = new Subject<ChatIdentity>();
  private connecting = Subscription.EMPTY;

  /** Whether the user has a chat to open. It needn't be connected yet. */
  readonly chatsInitialized$ = this.chatsInitialized.asObservable();
  readonly currentView$ = this.currentView.asObservable();
  readonly unreadCount$ = this.unreadCount.asObservable();

  identity: ChatIdentity | null = null;
  /** The way to the hosted service as the present user. */
  readonly connection = signal<ChatConnection | null>(null);
  private readonly connection$ = toObservable(this.connection);
  /** The last try to connect was in vain. The next one comes by itself. */
  readonly hasFailed = signal(false);
  /** Only loading the whole app anew helps then. */
  readonly isCodeLost = signal(false);
  /** A conversation was asked for and isn't there yet. */
  readonly isOpening = signal(false);

  constructor() {
    inject(UnsentTextsService).watchKept(() => this.hasDrafts());
  }

  /** Leaves the former person's chats and connects as this one, again and again until it works. */
  init({ chatUserId, chatUserTeamId, chatUserSearchTeamId, chatUserToken }: UserInfo): void {
    const identity = { chatUserId, chatUserTeamId, chatUserSearchTeamId, chatUserToken };
    if (this.identity && isSame(identity, this.identity)) {
      this.identity.chatUserToken = chatUserToken;
      return;
    }
    this.disconnect();
    this.identity = identity;
    this.identified.next(identity);
    if (!chatUserId || !chatUserToken) return;
    this.chatsInitialized.next(true);
    this.connecting = this.whenNeeded()
      .pipe(
        switchMap(() => this.connect(identity).pipe(retry({ delay: (_, attempt) => this.rest(attempt) }))),
      )
      .subscribe((connection) => {
        this.hasFailed.set(false);
        this.connection.set(connection);
      });
  }

  changeView(view: ChatView): void {
    this.currentView.next(view);
    if (view === 'off') this.connection()?.leaveActiveChannel();
    else this.needed.next();
  }

  /** Opens the conversation with a colleague. There is none with those who don't use the chat. */
  chatWithUser(chatUserId?: string): void {
    if (chatUserId && !this.isOpening()) void this.openChatWith(chatUserId);
  }

  /** Forgets all that the user had there. */
  disconnect(): void {
    this.connecting.unsubscribe();
    this.failed.next();
    this.identity = null;
    this.connection.set(null);
    this.hasFailed.set(false);
    this.unreadCount.next(0);
    this.chatsInitialized.next(false);
  }

  private async openChatWith(chatUserId: string): Promise<void> {
    let { identity } = this;
    this.isOpening.set(true);
    try {
      // Right after the start, the user's own record may still be on its way.
      identity ??= await firstValueFrom(
        this.identified.pipe(this.session.failAtEnd(), timeout(ANSWER_TIMEOUT_MS)),
      );
      if (!identity.chatUserToken) throw new Error('The user has no chat.');
      this.needed.next();
      const connected$ = this.connection$.pipe(filter(Boolean), takeUntil(this.failed));
      const connection = await firstValueFrom(connected$);
      await connection.openChatWith(chatUserId);
      if (identity === this.identity) this.changeView('chat');
    } catch (error) {
      if (identity === this.identity && !(error instanceof SessionOverError))
        this.notificationService.showToast('error', 'chats.error-creating');
    } finally {
      this.isOpening.set(false);
    }
  }

  /** They are encrypted, but not their authors. The device may have those of another one, too. */
  private async hasDrafts(): Promise<boolean> {
    const drafts = (await this.storage.get<string>(CHAT_DRAFTS_KEY)) ?? '';
    const author = this.identity?.chatUserId;
    // The present operator may have no chat. Then nobody knows who has written them for another one.
    const names = author ? [`_${author}"`, `_${author}_`] : ['_'];
    return names.some((name) => drafts.includes(name));
  }

  private whenNeeded(): Observable<unknown> {
    const isOpen = this.currentView.value !== 'off';
    const rested$ = timer(isOpen ? 0 : HOME_FIRST_MS).pipe(switchMap(() => new Promise<void>(whenIdle)));
    return merge(this.needed, rested$).pipe(first());
  }

  private rest(attempt: number): Observable<unknown> {
    this.hasFailed.set(true);
    this.failed.next();
    return race(growingPause(attempt), this.needed).pipe(tap(() => this.hasFailed.set(false)));
  }

  /** For as long as somebody listens. Brings the client, 90 kB that no page may wait for. */
  private connect(identity: ChatIdentity): Observable<ChatConnection> {
    return defer(() => from(import('./connection/chat-connection'))).pipe(
      tap({ next: () => this.isCodeLost.set(false), error: () => this.isCodeLost.set(true) }),
      switchMap(({ ChatConnection }) => {
        const report = (count: number) => {
          if (identity === this.identity) this.unreadCount.next(count); // a late answer is for nobody
        };
        const connection = runInInjectionContext(this.injector, () => new ChatConnection(identity, report));
        return new Observable<ChatConnection>((subscriber) => {
          connection.begin().then(
            () => subscriber.next(connection),
            (error: unknown) => subscriber.error(error),
          );
          return () => connection.end();
        });
      }),
    );
  }
}

/** Each answer of the engagement service has another token for the same person. */
const isSame = (one: ChatIdentity, other: ChatIdentity) =>
  one.chatUserId === other.chatUserId &&
  one.chatUserTeamId === other.chatUserTeamId &&
  one.chatUserSearchTeamId === other.chatUserSearchTeamId &&
  !one.chatUserToken === !other.chatUserToken;
