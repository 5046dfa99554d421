/*
 * Loads a colleague by the id in the address, and separately what the user may do with them, so a
 * slow or refused second answer leaves the profile itself readable. Both loads read the id and so
 * start anew when the address names somebody else while the component stays. Chatting depends on
 * both answers and a setting. Recognitions given reload the two.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ChatService } from '@app/chat';
import { I18nPipe, SettingsService, UserInfo, UserService } from '@app/core';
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
import { ProfileInfoComponent } from './profile-info.component';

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

  protected readonly colleague = new Loaded(() => this.userService.getCoworkerInfo(this.id()));
  /** What the user may do with them. The profile doesn't wait for it. */
  protected readonly userActions = new Loaded(() => this.userService.getEngUserActions(this.id()));
  /**
   * Chat needs three things at once: an account to write to, the permission, and a setting that
   * doesn't confine chats to groups. Until both loads have answered, a missing value counts as no,
   * so the button appears late rather than too early.
   */
  protected readonly canChat = computed(() => {
    const hasChat = !!this.colleague.value()?.chatUserId;
    const isPermitted = !!this.userActions.value()?.can_chat;
    return hasChat && isPermitted && !this.settingsService.isSettingEnabled('groupChatOnly');
  });

  /**
   * takeUntilDestroyed without an argument needs an injection context, so the subscription has to
   * be made here and not in a later hook.
   */
  constructor() {
    // The counter goes up, and it may have been the last one that the user could give.
    inject(RecognitionService)
      .given$.pipe(takeUntilDestroyed())
      .subscribe(() => {
        // The profile brings the new count, the actions bring whether another recognition may be
        // given. Reloading one alone would leave the two out of step.
        this.colleague.reload();
        this.userActions.reload();
      });
  }

  protected startChat(): void {
    this.chatService.chatWithUser(this.colleague.value()?.chatUserId);
  }

  protected recognize(user: UserInfo): void {
    this.giveRecognitionService.recognizeUser(user);
  }
}
