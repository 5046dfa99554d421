import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { SettingsService, UserInfo, UserService } from '@app/core';
import { GiveRecognitionService } from '@app/engagement';
import { ProfileListsComponent } from '@app/engagement/components';
import {
  ChatButtonComponent,
  SearchButtonComponent,
  SkeletonComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { ProfileInfoComponent } from './profile-info.component';

/** A colleague, and the way to thank them. */
@Component({
  selector: 'orvel-coworker-profile',
  imports: [
    ChatButtonComponent,
    LoadingComponent,
    PageComponent,
    ProfileInfoComponent,
    ProfileListsComponent,
    SearchButtonComponent,
    SkeletonComponent,
    ViewHeaderComponent,
  ],
  template: `
    <orvel-page>
      <orvel-view-header
        type="secondary"
        title="common.colleague"
        [hideBreadcrumbsInSecondary]="true"
        [hideChatColumnInSecondary]="false"
      >
        <orvel-search-button secondaryActionsSlotDesktop />
        @if (settingsService.isChatEnabled()) {
          <orvel-chat-button secondaryActionsSlotDesktop mode="desktop" />
        }
      </orvel-view-header>
      <div class="profile">
        @if (user.value(); as user) {
          <orvel-profile-info
            [userInfo]="user"
            [canRecognize]="!!actions.value()?.can_recognize"
            (recognize)="recognize(user)"
          />
          <orvel-profile-lists [userInfo]="user" />
        } @else {
          <orvel-loading [of]="user"><orvel-skeleton /></orvel-loading>
        }
      </div>
    </orvel-page>
  `,
  styleUrl: './profile.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CoworkerProfileComponent {
  private readonly giveRecognitionService = inject(GiveRecognitionService);
  protected readonly settingsService = inject(SettingsService);
  private readonly userService = inject(UserService);

  readonly id = input.required<string>();

  protected readonly user = new Loaded(() => this.userService.getCoworkerInfo(this.id()));
  protected readonly actions = new Loaded(() => this.userService.getEngUserActions(this.id()));

  protected recognize(user: UserInfo): void {
    this.giveRecognitionService.recognizeUser(user);
  }
}
