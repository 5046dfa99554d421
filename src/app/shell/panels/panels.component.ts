import { NgTemplateOutlet } from '@angular/common';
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
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { map, skip } from 'rxjs';
import { ChatService } from '@app/chat';
import { ChatsComponent } from '@app/chat/drawer/chats.component';
import { SearchService } from '@app/company';
import { SearchContentComponent } from '@app/company/search/search-content.component';
import {
  AppEventType,
  EventNotifierService,
  I18nPipe,
  PushNotificationService,
  SettingsService,
  UserInfo,
} from '@app/core';
import { GiveRecognitionService } from '@app/engagement';
import { PostDrawerComponent } from '@app/engagement/feed/post-drawer/post-drawer.component';
import { GiveRecognitionDrawerComponent } from '@app/engagement/recognitions/give-recognition/give-recognition-drawer.component';
import { LearningItemService } from '@app/learning';
import { LearningItemDetailsDrawerComponent } from '@app/learning/components';
import { CompanyService } from '@app/surveys';
import { QuestionsComponent } from '@app/surveys/questions.component';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import { ShiftProposalDrawerComponent } from '@app/time-and-attendance/components';
import {
  DrawerComponent,
  OrvelSpinnerComponent,
  PageWaitComponent,
  TryAgainComponent,
} from '@app/ui/components';
import { watchPageOpening } from './page-opening';
import { UserCompanionsService } from './user-companions.service';

/** What any page may open over itself while somebody is signed in. */
@Component({
  selector: 'orvel-panels',
  imports: [
    ChatsComponent,
    DrawerComponent,
    GiveRecognitionDrawerComponent,
    I18nPipe,
    LearningItemDetailsDrawerComponent,
    NgTemplateOutlet,
    OrvelSpinnerComponent,
    PageWaitComponent,
    PostDrawerComponent,
    QuestionsComponent,
    SearchContentComponent,
    ShiftProposalDrawerComponent,
    TryAgainComponent,
  ],
  templateUrl: './panels.component.html',
  styleUrl: '../../../styles/drawer-wait.scss',
  providers: [UserCompanionsService],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PanelsComponent {
  protected readonly chatService = inject(ChatService);
  private readonly giveRecognitionService = inject(GiveRecognitionService);
  private readonly learningItemService = inject(LearningItemService);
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
  protected readonly hasSurvey = toSignal(inject(CompanyService).surveyDrawerToggled.pipe(map(() => true)));
  protected readonly isRecognizing = toSignal(
    this.giveRecognitionService.recognitionUser$.pipe(map((user) => !!user)),
  );
  protected readonly learningItem = toSignal(this.learningItemService.initLearningItemData$);
  protected readonly isPageOpening = watchPageOpening();
  protected readonly isPostDrawerOpen = signal(false);
  /** Null for a new post. */
  protected readonly postId = signal<number | null>(null);

  constructor() {
    const companions = inject(UserCompanionsService);
    companions.follow(this.userInfo, this.userFailure);
    companions.logout$.pipe(takeUntilDestroyed()).subscribe(() => this.logoutEvent.emit());
    this.handlePostEvents();
    // Angular takes a "prefetch when" beside a "when" for the same condition, and warns.
    effect(() => {
      if (this.chatService.connection())
        void import('@app/chat/drawer/chats.component').catch(() => undefined);
    });
    this.pushNotificationService.forceCloseDrawer$
      .pipe(skip(1), takeUntilDestroyed()) // the first is an earlier notification's
      .subscribe(() => this.closePanels());
    inject(DestroyRef).onDestroy(() => this.closePanels());
  }

  protected closePostDrawer(): void {
    this.isPostDrawerOpen.set(false);
  }

  private closePanels(): void {
    this.chatService.changeView('off');
    this.searchService.closeSearch();
    this.giveRecognitionService.closeDrawer();
    this.learningItemService.closeDrawer();
    this.shiftProposalDrawerService.closeDrawer();
    this.closePostDrawer();
  }

  private handlePostEvents(): void {
    inject(EventNotifierService)
      .on(AppEventType.CreatePost, AppEventType.EditPost)
      .pipe(takeUntilDestroyed())
      .subscribe(({ data }) => {
        this.postId.set(data?.id ?? null);
        this.isPostDrawerOpen.set(true);
      });
  }
}
