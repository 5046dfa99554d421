import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ChatService } from '@app/chat';
import { I18nPipe, SettingsService, UserInfo, UserService } from '@app/core';
import { GiveRecognitionService } from '@app/engagement';
import { ProfileListsComponent } from '@app/engagement/components';
import {
  ChatButtonComponent,
  OrvelIconButtonComponent,
  SearchButtonComponent,
  SkeletonComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { EMPTY } from 'rxjs';
import { ProfileInfoComponent } from './profile-info.component';

/** A colleague, and the ways to thank them and to write to them. */
@Component({
  selector: 'orvel-coworker-profile',
  imports: [
    ChatButtonComponent,
    I18nPipe,
    LoadingComponent,
    OrvelIconButtonComponent,
    PageComponent,
    ProfileInfoComponent,
    ProfileListsComponent,
    SearchButtonComponent,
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
  protected readonly settingsService = inject(SettingsService);
  private readonly userService = inject(UserService);

  readonly id = input.required<string>();

  protected readonly hasEngagement = this.settingsService.isSettingEnabled('engagement');
  protected readonly user = new Loaded(() => this.userService.getCoworkerInfo(this.id()));
  protected readonly actions = new Loaded(() =>
    this.hasEngagement ? this.userService.getEngUserActions(this.id()) : EMPTY,
  );
  protected readonly canChat = computed(
    () =>
      !!this.actions.value()?.can_chat &&
      !!this.user.value()?.chatUserId &&
      !this.settingsService.isSettingEnabled('groupChatOnly'),
  );

  protected startChat(): void {
    this.chatService.chatWithUser(this.user.value()?.chatUserId);
  }

  protected recognize(user: UserInfo): void {
    this.giveRecognitionService.recognizeUser(user);
  }
}
