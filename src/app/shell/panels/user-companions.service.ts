import { HttpErrorResponse } from '@angular/common/http';
import { DestroyRef, Injectable, Signal, computed, effect, inject, untracked } from '@angular/core';
import { loadAnew } from '@shared/load-anew';
import { Subject } from 'rxjs';
import { ChatService } from '@app/chat';
import {
  GtmService,
  I18nService,
  NotificationService,
  PushNotificationService,
  SettingsService,
  UnsentTextsService,
  UserInfo,
} from '@app/core';
import { ModalRef, OrvelModalService } from '@app/ui';
import { NoConnectionErrorModalComponent } from './no-connection-error-modal.component';

/**
 * What runs beside the pages while somebody is signed in: push messages, chat, tags, the way back of lost texts, and the
 * word that nothing loads.
 */
@Injectable()
export class UserCompanionsService {
  private readonly chatService = inject(ChatService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly i18n = inject(I18nService);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly pushNotificationService = inject(PushNotificationService);
  private readonly settingsService = inject(SettingsService);
  private readonly unsentTexts = inject(UnsentTextsService);

  private connectionModal?: ModalRef<unknown, 'restart' | 'logout'>;
  /** The user has given up waiting for a connection. */
  readonly logout$ = new Subject<void>();

  constructor() {
    inject(GtmService).init();
    this.unsentTexts.watch(readQuestion, null);
    this.destroyRef.onDestroy(() => {
      this.chatService.disconnect();
      this.connectionModal?.closeRef();
    });
  }

  /** Starts what needs the user, and again for another one. */
  follow(userInfo: Signal<UserInfo | null | undefined>, userFailure: Signal<unknown>): void {
    const identity = computed(() => userInfo(), { equal: isSamePerson });
    const hasChat = computed(() => this.settingsService.isChatEnabled());
    effect(() => {
      const user = identity();
      if (!user) return;
      untracked(() => void this.pushNotificationService.initialize(user));
      const text = this.unsentTexts.takeLost(user.email);
      if (text) untracked(() => void this.modalService.handBack({ title: 'common.not-sent-yet', text }));
    });
    effect(() => {
      const user = hasChat() && identity();
      untracked(() => (user ? this.chatService.init(user) : this.chatService.disconnect()));
    });
    effect(() => {
      const failure = userFailure();
      if (failure) untracked(() => this.reportFailure(failure));
    });
  }

  /** Pages tell of their own failures. Only without a connection the user has to decide what becomes of the app. */
  private reportFailure(failure: unknown): void {
    if (!(failure instanceof HttpErrorResponse)) {
      const reason = failure instanceof Error ? failure.message : '';
      const message = `${this.i18n.translate('auth.error-get-user')}<br>${reason}`;
      this.notificationService.showToast('error', message);
    } else if (failure.status === 0 && !this.connectionModal) {
      this.connectionModal = this.modalService.open(NoConnectionErrorModalComponent, null, false);
      this.connectionModal.afterClosed$.subscribe(async ({ data }) => {
        this.connectionModal = undefined;
        if (data === 'logout') this.logout$.next();
        const isStuck = data === 'restart' && !(await loadAnew());
        if (isStuck && !this.destroyRef.destroyed) this.reportFailure(failure);
      });
    }
  }
}

/** What is typed to the assistant, which is a bundle of its own and can't have it watched. */
const readQuestion = () => document.querySelector<HTMLElement>('qzv-ai-full-assistant')?.dataset.draft ?? '';

/** A record that was only refreshed is still the same person at the same operator. */
function isSamePerson(one?: UserInfo | null, other?: UserInfo | null): boolean {
  const keys = ['id', 'osId', 'chatUserId', 'chatUserToken'] as const;
  return keys.every((key) => one?.[key] === other?.[key]);
}
