import { Injectable, Injector, inject, runInInjectionContext, signal } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { NotificationService, UserInfo, whenIdle } from '@app/core';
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
  fromEvent,
  merge,
  race,
  retry,
  switchMap,
  tap,
  timer,
} from 'rxjs';
import type { ChatIdentity } from './chat-identity';
import type { ChatConnection } from './connection/chat-connection';

/** What the chat panel shows; "off" closes it. */
export type ChatView = 'off' | 'list' | 'chat' | 'create' | 'details';

/** By then a slow phone has drawn the home page's first tiles, and their pictures. */
const HOME_FIRST_MS = 6000;
const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 60_000;

/**
 * The chat of the whole app: what its panel shows, and how much is unread. All else is `ChatConnection`, which comes with
 * the hosted service's client once nobody waits for a page, or with the first need of it.
 */
@Injectable({ providedIn: 'root' })
export class ChatService {
  private readonly injector = inject(Injector);
  private readonly notificationService = inject(NotificationService);

  private readonly chatsInitialized = new BehaviorSubject(false);
  private readonly currentView = new BehaviorSubject<ChatView>('off');
  private readonly unreadCount = new BehaviorSubject(0);
  private readonly needed = new Subject<void>();
  private connecting = Subscription.EMPTY;

  readonly chatsInitialized$ = this.chatsInitialized.asObservable();
  readonly currentView$ = this.currentView.asObservable();
  readonly unreadCount$ = this.unreadCount.asObservable();

  identity: ChatIdentity | null = null;
  /** The way to the hosted service as the present user. */
  readonly connection = signal<ChatConnection | null>(null);
  private readonly connection$ = toObservable(this.connection);
  /** The last try to connect was in vain. The next one comes by itself. */
  readonly hasFailed = signal(false);
  /** A conversation was asked for and isn't there yet. */
  readonly isOpening = signal(false);

  /** Leaves the former person's chats and connects as this one, again and again until it works. */
  init({ chatUserId, chatUserTeamId, chatUserSearchTeamId, chatUserToken }: UserInfo): void {
    const identity = { chatUserId, chatUserTeamId, chatUserSearchTeamId, chatUserToken };
    if (this.identity && isSame(identity, this.identity)) return;
    this.disconnect();
    this.identity = identity;
    if (!chatUserId || !chatUserToken) return;
    this.connecting = this.whenNeeded()
      .pipe(
        switchMap(() => this.connect(identity).pipe(tap({ subscribe: () => this.hasFailed.set(false) }))),
        retry({
          delay: (_, attempt) => {
            this.hasFailed.set(true);
            return race(timer(pauseAfter(attempt)), fromEvent(window, 'online'), this.needed);
          },
        }),
      )
      .subscribe((connection) => {
        this.hasFailed.set(false);
        this.connection.set(connection);
        this.chatsInitialized.next(true);
      });
  }

  changeView(view: ChatView): void {
    this.currentView.next(view);
    if (view === 'off') void this.connection()?.removeLastChannelIfEmpty();
    else this.needed.next();
  }

  /** Opens the conversation with a colleague. There is none with those who don't use the chat. */
  async chatWithUser(chatUserId?: string): Promise<void> {
    const { identity } = this;
    if (!chatUserId || !identity || this.isOpening()) return;
    this.isOpening.set(true);
    this.needed.next();
    try {
      const connection = await firstValueFrom(this.connection$.pipe(filter(Boolean)));
      await connection.openChatWith(chatUserId);
      if (identity === this.identity) this.changeView('chat');
    } catch {
      if (identity === this.identity) this.notificationService.showToast('error', 'chats.error-creating');
    } finally {
      this.isOpening.set(false);
    }
  }

  /** Forgets all that the user had there. */
  disconnect(): void {
    this.connecting.unsubscribe();
    this.identity = null;
    this.connection.set(null);
    this.hasFailed.set(false);
    this.unreadCount.next(0);
    this.chatsInitialized.next(false);
  }

  private whenNeeded(): Observable<unknown> {
    const isOpen = this.currentView.value !== 'off';
    const rested$ = timer(isOpen ? 0 : HOME_FIRST_MS).pipe(switchMap(() => new Promise<void>(whenIdle)));
    return merge(this.needed, rested$).pipe(first());
  }

  /** For as long as somebody listens. Brings the client, 90 kB that no page may wait for. */
  private connect(identity: ChatIdentity): Observable<ChatConnection> {
    return defer(() => from(import('./connection/chat-connection'))).pipe(
      switchMap(({ ChatConnection }) => {
        const report = (count: number) => this.unreadCount.next(count);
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

const pauseAfter = (attempt: number) => Math.min(LONGEST_PAUSE_MS, FIRST_PAUSE_MS * 2 ** (attempt - 1));

const isSame = (one: ChatIdentity, other: ChatIdentity) =>
  Object.entries(one).every(([key, value]) => other[key as keyof ChatIdentity] === value);
