import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import {
  PlatformService,
  PushNotificationService,
  SettingsService,
  UserInfo,
  forgetParameters,
  injectOpenedNotification,
} from '@app/core';
import { skip } from 'rxjs';
import { RecognitionListComponent } from '../recognitions/recognition-list.component';
import { RecognitionMobileListComponent } from '../recognitions/recognition-mobile-list.component';
import { RecognitionListType } from '../recognitions/recognition.models';
import { ReviewListComponent } from '../reviews/review-list.component';
import { ReviewMobileListComponent } from '../reviews/review-mobile-list.component';

/** How much of each list phones show before "See all". */
const MOBILE_LIMIT = 2;

/** What colleagues and guests say about somebody, as two columns of a profile. */
@Component({
  selector: 'orvel-profile-lists',
  imports: [
    RecognitionListComponent,
    RecognitionMobileListComponent,
    ReviewListComponent,
    ReviewMobileListComponent,
  ],
  template: `
    @if (hasRecognitions) {
      <orvel-recognition-list
        [userInfo]="userInfo()"
        [recognitionLimit]="limit()"
        (onSeeAll)="wholeList.set('recognitions')"
      />
    }
    @if (hasReviews()) {
      <orvel-review-list
        [userInfo]="userInfo()"
        [reviewLimit]="limit()"
        (onSeeAll)="wholeList.set('reviews')"
      />
    }
    @if (hasRecognitions && wholeList() === 'recognitions') {
      <orvel-recognition-mobile-list
        [userInfo]="userInfo()"
        [recognitionId]="recognitionId()"
        [recognitionType]="recognitionType()"
        (onBack)="closeWholeList()"
        (onClose)="closeWholeList()"
      />
    }
    @if (hasReviews() && wholeList() === 'reviews') {
      <orvel-review-mobile-list
        [userInfo]="userInfo()"
        [reviewId]="reviewId()"
        (onBack)="closeWholeList()"
        (onClose)="closeWholeList()"
      />
    }
  `,
  styles: ':host { display: contents; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProfileListsComponent {
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);

  readonly userInfo = input.required<UserInfo>();
  /** What a notification is about, as its address says. */
  readonly recognitionId = input<number>();
  readonly recognitionType = input<RecognitionListType>();
  readonly reviewId = input<number>();

  protected readonly hasRecognitions = this.settingsService.isSettingEnabled('recognitions');
  protected readonly hasReviews = computed(
    () => this.settingsService.isSettingEnabled('reviews') && !!this.userInfo().reviewEnabled,
  );
  private readonly isMobile = inject(PlatformService).isMobile;
  protected readonly limit = computed(() => (this.isMobile() ? MOBILE_LIMIT : undefined));

  private readonly openedNotification = injectOpenedNotification();
  /** The list that lies over the page. Each notification closes it, and may open its own. */
  protected readonly wholeList = linkedSignal<'recognitions' | 'reviews' | undefined>(() => {
    this.openedNotification();
    if (this.recognitionId()) return 'recognitions';
    return this.reviewId() ? 'reviews' : undefined;
  });

  constructor() {
    inject(PushNotificationService)
      .forceCloseDrawer$.pipe(skip(1), takeUntilDestroyed()) // the first is an earlier notification's
      .subscribe(() => this.wholeList.set(undefined));
  }

  protected closeWholeList(): void {
    this.wholeList.set(undefined);
    if (this.recognitionId() || this.reviewId())
      forgetParameters(this.router, 'recognitionId', 'recognitionType', 'reviewId');
  }
}
