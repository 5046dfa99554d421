import { HttpErrorResponse } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { filter, skip } from 'rxjs';
import { ChatService } from '@app/chat';
import { SearchService } from '@app/company';
import {
  AppEventType,
  EventNotifierService,
  GtmService,
  I18nPipe,
  I18nService,
  NotificationService,
  PushNotificationService,
  SettingsService,
  UserInfo,
} from '@app/core';
import { GiveRecognitionService } from '@app/engagement';
import { LearningItemService } from '@app/learning';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import { ModalRef, OrvelModalService } from '@app/ui';
import { DrawerComponent } from '@app/ui/components';
import { EmptyStateComponent } from '@app/widgets/components';
import { NoConnectionErrorModalComponent } from './no-connection-error-modal.component';

/** What any page may open over itself while somebody is signed in. */
@Component({
  selector: 'orvel-panels',
  imports: [DrawerComponent, EmptyStateComponent, I18nPipe],
  templateUrl: './panels.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PanelsComponent {
  private readonly chatService = inject(ChatService);
  private readonly giveRecognitionService = inject(GiveRecognitionService);
  private readonly i18n = inject(I18nService);
  private readonly learningItemService = inject(LearningItemService);
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly pushNotificationService = inject(PushNotificationService);
  protected readonly searchService = inject(SearchService);
  private readonly settingsService = inject(SettingsService);
  private readonly shiftProposalDrawerService = inject(ShiftProposalDrawerService);

  readonly userInfo = input<UserInfo | null>();
  /** Why the user could not be loaded. */
  readonly userFailure = input<unknown>();
  readonly isApplyingConfig = input(false);
  readonly logoutEvent = output();

  private readonly view = toSignal(this.chatService.currentView$);
  private readonly isChatEnabled = computed(() => this.settingsService.isChatEnabled());
  protected readonly showsChat = computed(
    () => this.view() !== 'off' && !!this.userInfo() && !this.isApplyingConfig() && this.isChatEnabled(),
  );
  protected readonly isSearchOpen = toSignal(this.searchService.searchOpen$);
  protected readonly learningItem = toSignal(this.learningItemService.initLearningItemData$);
  protected readonly isPostDrawerOpen = signal(false);
  /** Null for a new post. */
  protected readonly postId = signal<number | null>(null);

  private readonly identity = computed(() => this.userInfo(), { equal: isSamePerson });
  private connectionModal?: ModalRef<unknown, 'restart' | 'logout'>;

  constructor() {
    inject(GtmService).init();
    this.handlePostEvents();
    this.pushNotificationService.forceCloseDrawer$
      .pipe(skip(1), takeUntilDestroyed()) // the first is an earlier notification's
      .subscribe(() => this.closePanels());
    inject(DestroyRef).onDestroy(() => {
      this.closePanels();
      this.connectionModal?.closeRef();
      this.learningItemService.initialDataSrc$.next(null);
    });
    effect(() => {
      const user = this.identity();
      if (user) untracked(() => void this.pushNotificationService.initialize(user));
    });
    effect(() => {
      const user = this.identity();
      if (user && this.isChatEnabled()) untracked(() => this.chatService.init(user));
    });
    effect(() => {
      const failure = this.userFailure();
      if (failure) untracked(() => this.reportFailure(failure));
    });
  }

  protected closePostDrawer(): void {
    this.isPostDrawerOpen.set(false);
  }

  private closePanels(): void {
    this.chatService.changeView('off');
    this.searchService.closeSearch();
    this.giveRecognitionService.closeDrawer();
    this.shiftProposalDrawerService.closeDrawer();
  }

  private handlePostEvents(): void {
    inject(EventNotifierService)
      .onEvent()
      .pipe(
        filter(({ type }) => type === AppEventType.CreatePost || type === AppEventType.EditPost),
        takeUntilDestroyed(),
      )
      .subscribe(({ type, data }) => {
        this.postId.set(type === AppEventType.EditPost ? (data as { id: number }).id : null);
        this.isPostDrawerOpen.set(true);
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
      this.connectionModal.afterClosed$.subscribe(({ data }) => {
        if (data === 'restart') location.reload();
        if (data === 'logout') this.logoutEvent.emit();
      });
    }
  }
}

/** A record that was only refreshed is still the same person at the same operator. */
function isSamePerson(one?: UserInfo | null, other?: UserInfo | null): boolean {
  const keys = ['id', 'osId', 'chatUserId', 'chatUserToken'] as const;
  return keys.every((key) => one?.[key] === other?.[key]);
}
