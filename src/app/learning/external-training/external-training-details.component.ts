/*
 * Loads one external training by its id and derives from it what the page shows: the sessions, the
 * layout and the certificate. The constructor ties the breadcrumb to the title of the training and
 * has the loaded training follow changes in bookings. The certificate's address is requested only
 * when the learner taps for it.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input, numberAttribute } from '@angular/core';
import { BreadcrumbService, I18nPipe, NavigationLinks, OrvelDatePipe, unescapeSlugBrackets } from '@app/core';
import { GridLayoutComponent, TileWrapperComponent } from '@app/tiles/components';
import { OrvelIconComponent } from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { MarkupComponent } from '@app/widgets/components';
import { DetailsPageComponent } from '../details/details-page.component';
import { ResourceManagementService } from '../resource-management.service';
import { followBookings } from '../training-sessions/follow-bookings';
import { ExternalTrainingUploadsComponent } from './external-training-uploads.component';
import { ExternalTrainingService } from './external-training.service';

/** What the training is about, when it takes place, and the learner's proof of it. */
@Component({
  selector: 'orvel-external-training-details',
  imports: [
    DetailsPageComponent,
    ExternalTrainingUploadsComponent,
    GridLayoutComponent,
    I18nPipe,
    MarkupComponent,
    NgTemplateOutlet,
    OrvelDatePipe,
    OrvelIconComponent,
    TileWrapperComponent,
  ],
  templateUrl: './external-training-details.component.html',
  styleUrls: [
    '../../../styles/about.scss',
    '../details/document.scss',
    './external-training-details.component.scss',
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ExternalTrainingDetailsComponent {
  private readonly externalTrainingService = inject(ExternalTrainingService);
  private readonly resourceManagementService = inject(ResourceManagementService);

  /**
   * An address carries text, so "12" becomes 12; text that is no number becomes NaN.
   */
  readonly id = input.required({ transform: numberAttribute });
  /** Known before the training is. */
  readonly title = input('', { transform: unescapeSlugBrackets });
  /** The collection that has led here, and its address. */
  readonly collectionTitle = input<string>();
  readonly previousUrl = input<string>();

  protected readonly Schedule = NavigationLinks.Schedule;
  /**
   * The id is read inside the function, since a required input throws if it is read while the
   * fields are being set up.
   */
  protected readonly externalTraining = new Loaded(() =>
    this.externalTrainingService.getExternalTraining(this.id()),
  );
  /** Those that the learner has attended, or else those that can be booked. */
  protected readonly sessions = computed(() => {
    // The empty object lets this run before the training has loaded; the result is then an empty
    // list.
    const { upcomingSessions, bookedSessions } = this.externalTraining.value() ?? {};
    const attendedSessions = bookedSessions?.filter(({ extras }) => extras?.hasAttended);
    // With two bookings of which one was attended, only that one is shown. Otherwise the upcoming
    // sessions count, even as an empty list: `??` moves on to the bookings only if they are null
    // or undefined.
    return attendedSessions?.length ? attendedSessions : (upcomingSessions ?? bookedSessions ?? []);
  });
  /**
   * Neither sessions nor uploads to show. This is also true until the training has loaded.
   */
  protected readonly isSingle = computed(
    () => !this.sessions().length && !this.externalTraining.value()?.allowTraineeUpload,
  );
  /**
   * Call it only when a training with a certificate is loaded, as the `!` marks check nothing at
   * run time. An arrow function keeps `this` when it is passed on.
   */
  private readonly requestCertificate = () =>
    this.externalTrainingService.getCertificateAddress(this.externalTraining.value()!.certificate!.url);

  constructor() {
    const findTitle = () => this.externalTraining.value()?.title;
    // The title and the inputs are passed as functions, unread, because none of them has its value
    // yet in the constructor.
    inject(BreadcrumbService).followTitle(findTitle, this.collectionTitle, this.previousUrl);
    followBookings(this.externalTraining);
  }

  /** In the tap itself, or the browser refuses the window. */
  protected openCertificate(): void {
    // The function is handed over uncalled, so nothing is awaited before `launchLink` starts.
    void this.resourceManagementService.launchLink(this.requestCertificate);
  }
}
