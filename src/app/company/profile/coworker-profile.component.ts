import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ChatService } from '@app/chat';
import { EmployeeActionsReply, I18nPipe, SettingsService, UserInfo, UserService } from '@app/core';
import { GiveRecognitionService, RecognitionService } from '@app/engagement';
import { ProfileListsComponent } from '@app/engagement/components';
import {
  HeaderActionsComponent,
  OrvelIconButtonComponent,
  SkeletonComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { Observable, catchError, combineLatest, of, startWith } from 'rxjs';
import { ProfileInfoComponent } from './profile-info.component';

const NO_ACTIONS: EmployeeActionsReply = { can_recognize: false, can_chat: false };

/** A colleague, and the ways to thank them and to write to them. */
@Component({
  selector: 'orvel-coworker-profile',
  imports: [
    HeaderActionsComponent,
    I18nPipe,
    LoadingComponent,
    OrvelIconButtonComponent,
    PageComponent,
    ProfileInfoComponent,
    ProfileListsComponent,
    SkeletonComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './coworker-profile.component.html',
  styleUrl: './profile.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CoworkerProfileComponent {
  private readonly chatService = inject(ChatService);
  private readonly giveRecognitionService = inject(GiveRecognitionService);
  private readonly settingsService = inject(SettingsService);
  private readonly userService = inject(UserService);

  readonly id = input.required<string>();

  protected readonly colleague = new Loaded(() =>
    combineLatest({
      userInfo: this.userService.getCoworkerInfo(this.id()),
      userActions: this.getUserActions(this.id()),
    }),
  );
  protected readonly canChat = computed(() => {
    const { userInfo, userActions } = this.colleague.value() ?? {};
    const hasChat = !!userInfo?.chatUserId && !this.settingsService.isSettingEnabled('groupChatOnly');
    return hasChat && !!userActions?.can_chat;
  });

  constructor() {
    // The counter goes up, and it may have been the last one that the user could give.
    inject(RecognitionService)
      .given$.pipe(takeUntilDestroyed())
      .subscribe(() => this.colleague.reload());
  }

  protected startChat(): void {
    this.chatService.chatWithUser(this.colleague.value()?.userInfo.chatUserId);
  }

  protected recognize(user: UserInfo): void {
    this.giveRecognitionService.recognizeUser(user);
  }

  /** Without them the profile only offers less, so it doesn't wait for them. A failed reload takes nothing away. */
  private getUserActions(id: string): Observable<EmployeeActionsReply | undefined> {
    return this.userService.getEngUserActions(id).pipe(
      catchError(() => of(this.colleague.value()?.userActions ?? NO_ACTIONS)),
      startWith(undefined),
    );
  }
}
