/*
 * Shows the user's own profile and acts on the parameters in its address. The inputs clean those
 * parameters; an id among them makes the load ask for a fresh user, and the one for chats opens
 * the chat list and is then dropped from the address. The switch for customer reviews changes at
 * once and is saved afterwards, with a way back if the saving fails.
 */
import {
  ChangeDetectionStrategy,
  Component,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  numberAttribute,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { ChatService } from '@app/chat';
import { Sending, SettingsService, UserService, forgetParameters } from '@app/core';
import { ProfileListsComponent } from '@app/engagement/components';
import { SkeletonComponent, ViewHeaderComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { LoadingComponent, PageComponent } from '@app/widgets/components';
import { catchError, filter, map, of, switchMap, take } from 'rxjs';
import { PersonalDetailsComponent } from './personal-details.component';
import { ProfileInfoComponent } from './profile-info.component';
import { ShareTrainingRecordsComponent } from './share-training-records.component';

/**
 * Text that is no number gives NaN, and the fallback turns that and 0 into undefined: '3' becomes
 * 3, 'abc' and a missing parameter become undefined. Readers can thus test an id for truth.
 */
const toId = (text: unknown) => numberAttribute(text) || undefined;

/** The user, as colleagues see them. Notifications lead here, and their addresses say what to open. */
@Component({
  selector: 'orvel-curernt-user-profile',
  imports: [
    LoadingComponent,
    PageComponent,
    PersonalDetailsComponent,
    ProfileInfoComponent,
    ProfileListsComponent,
    ShareTrainingRecordsComponent,
    SkeletonComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './current-user-profile.component.html',
  styleUrl: './profile.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CurrentUserProfileComponent {
  private readonly chatService = inject(ChatService);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);
  private readonly userService = inject(UserService);

  readonly recognitionId = input(undefined, { transform: toId });
  /**
   * The two words have to match exactly, capitals included; 'given' counts as no type.
   */
  readonly recognitionType = input(undefined, {
    transform: (type: unknown) => (type === 'Given' || type === 'Received' ? type : undefined),
  });
  readonly reviewId = input(undefined, { transform: toId });
  readonly openChat = input<string>();

  protected readonly hasLists = ['recognitions', 'reviews'].some((key) =>
    this.settingsService.isSettingEnabled(key),
  );
  protected readonly canShareRecords =
    this.settingsService.isSettingEnabled('zuno') && !this.settingsService.isSettingEnabled('engagement');

  protected readonly user = toSignal(this.userService.currentUser$);
  /**
   * The ids are tracked, so a notification that arrives while the page is open loads again. The
   * user is read untracked, or each new record would start another load. Going from /profile to
   * ?reviewId=3 with a user present gives true and asks for a fresh one.
   */
  protected readonly loadedUser = new Loaded(() => {
    // The counters of a user who was loaded before a notification came don't have yet what it is about.
    const isOutdated = !!(this.recognitionId() || this.reviewId()) && !!untracked(this.user);
    // Passes over empty values and ends with the first real user, so that the load finishes.
    return this.userService.getUserInfo(isOutdated).pipe(filter(Boolean), take(1));
  });

  /**
   * Reduced to a boolean on purpose: a refetched user with the same flag is no change here, so it
   * doesn't reset the switch that is linked to it.
   */
  private readonly reviewEnabled = computed(() => !!this.user()?.reviewEnabled);
  /** What the switch shows, which is ahead of the user's record while it is being saved. */
  protected readonly acceptsReviews = linkedSignal(this.reviewEnabled);
  protected readonly reviews = new Sending();

  constructor() {
    effect(() => {
      // Reading the current navigation makes the effect run again when that ends. Changing the
      // address earlier would cut off the navigation that is still under way.
      if (this.openChat() && !this.router.currentNavigation()) untracked(() => this.showChats());
    });
  }

  /**
   * Sets the switch first, then stores the choice, then fetches the user again.
   */
  protected setCustomerReviews(enabled: boolean): void {
    this.acceptsReviews.set(enabled);
    // The counters may have changed too. Without them the change is still stored.
    const user$ = this.userService.getUserInfo(true);
    // The error is caught here, inside the reload, so that a stored change isn't reported as
    // failed just because the counters couldn't be fetched.
    const reload$ = user$.pipe(catchError(() => of(null)));
    this.reviews.send(this.userService.setCustomerReviews(enabled).pipe(switchMap(() => reload$)), {
      search: {
        // Settles the case where the request broke off without a reply: the user is read again,
        // and the change counts as made if the flag is the wanted one. After switching to false, a
        // record with false is a find, one with true is not.
        find: () => user$.pipe(map((user) => (user?.reviewEnabled === enabled ? user : undefined))),
      },
      // Back to the opposite of what was asked for: a failed change to true shows false again.
      onFailure: () => this.acceptsReviews.set(!enabled),
    });
  }

  private showChats(): void {
    // If the parameter stayed in the address, the effect would open the list again after each
    // later navigation that kept it.
    this.chatService.changeView('list');
    forgetParameters(this.router, 'openChat');
  }
}
