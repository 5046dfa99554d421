/*
 * Draws the card that the profile pages share and tells the parent through outputs what was
 * pressed; it saves nothing itself. Whether an action shows depends on the parent's flag and, for
 * chats with colleagues, on the loaded permissions. The switch for reviews is a form control that
 * follows an input in one direction and reports the user's own changes in the other.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, output } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { AUTH_SERVICE_TOKEN, EmployeeActionsReply, I18nPipe, SettingsService, UserInfo } from '@app/core';
import {
  AvatarInfoComponent,
  ButtonComponent,
  OrvelActionButtonComponent,
  OrvelIconButtonComponent,
} from '@app/ui/components';
import { Loaded, PluralizePipe } from '@app/widgets';
import { LoadingComponent, OrvelTooltipDirective, ToggleSwitchComponent } from '@app/widgets/components';
import { CounterComponent } from './counter.component';

/** Who somebody is, how often they were praised, and what the user may do with them. */
@Component({
  selector: 'orvel-profile-info',
  imports: [
    AvatarInfoComponent,
    ButtonComponent,
    CounterComponent,
    I18nPipe,
    LoadingComponent,
    OrvelActionButtonComponent,
    OrvelIconButtonComponent,
    OrvelTooltipDirective,
    PluralizePipe,
    ReactiveFormsModule,
    ToggleSwitchComponent,
  ],
  templateUrl: './profile-info.component.html',
  styleUrl: './profile-info.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProfileInfoComponent {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly settingsService = inject(SettingsService);

  readonly userInfo = input.required<UserInfo>();
  /** The card is a colleague's, not the user's own. */
  readonly isCoworker = input(false);
  /** What the user may do with a colleague. */
  readonly userActions = input<Loaded<EmployeeActionsReply>>();
  /**
   * More than a picture: the name 'chat' is also what makes an action subject to the permission to
   * chat.
   */
  readonly action1Icon = input('share-2');
  readonly action1Name = input('');
  readonly action1Enabled = input(true);
  readonly action2Icon = input('edit-1');
  readonly action2Name = input('');
  readonly action2Enabled = input(true);
  readonly receiveCustomerReviews = input(false);
  readonly isSavingReviews = input(false);

  /**
   * Has to be declared before the output that is built from its changes, since fields are
   * initialised in order.
   */
  protected readonly reviewsControl = new FormControl(false, { nonNullable: true });

  readonly action1Event = output();
  readonly action2Event = output();
  readonly recognize = output();
  readonly onSetCustomerReviews = outputFromObservable(this.reviewsControl.valueChanges);

  protected readonly hasRecognitions = this.settingsService.isSettingEnabled('recognitions');
  protected readonly hasReviews = this.settingsService.isSettingEnabled('reviews');
  protected readonly showsAction1 = computed(() => this.action1Enabled() && this.permits(this.action1Icon()));
  protected readonly showsAction2 = computed(() => this.action2Enabled() && this.permits(this.action2Icon()));
  /** Only the operator platform knows for sure that the card is the user's own. */
  protected readonly canRefuseReviews = computed(() => {
    // Ids are compared as text, so 7 and '7' are the same user. The check for a present id comes
    // first, because two missing ids would both read 'undefined' and match.
    const userId = this.authService.osConfig?.userId;
    const isAuthorizedUser = !!userId && String(userId) === String(this.userInfo().osId);
    return isAuthorizedUser && this.hasReviews && this.settingsService.isSettingEnabled('reviewOptional');
  });

  constructor() {
    // Silent, because the output is fed by the same control. Otherwise a value that the parent
    // sets, such as the way back after a failed save, would return to it as a new choice and be
    // saved again.
    effect(() => this.reviewsControl.setValue(this.receiveCustomerReviews(), { emitEvent: false }));
  }

  private permits(icon: string): boolean {
    // Lets through any other icon, and chat on the user's own card. For a colleague, chat stays
    // hidden while the permissions are absent, still loading or refused.
    return icon !== 'chat' || !this.isCoworker() || !!this.userActions()?.value()?.can_chat;
  }
}
