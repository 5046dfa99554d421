import { ChangeDetectionStrategy, Component, DestroyRef, computed, inject, input } from '@angular/core';
import { I18nPipe, NotificationService } from '@app/core';
import { Loaded, VideoService, VideoSource } from '@app/widgets';
import { LoadingComponent, VimeoPlayerComponent, YoutubePlayerComponent } from '@app/widgets/components';
import { Subscription } from 'rxjs';
import { LearningDetails, LearningLaunch } from '../explore/learning.models';
import { LearningService } from '../explore/learning.service';
import { SoundCloudPlayerComponent } from './sound-cloud-player.component';

/** The video, audio or link of an item. Modules have none: they open outside the app. */
@Component({
  selector: 'orvel-learning-content',
  imports: [
    I18nPipe,
    LoadingComponent,
    SoundCloudPlayerComponent,
    VimeoPlayerComponent,
    YoutubePlayerComponent,
  ],
  templateUrl: './learning-content.component.html',
  styleUrls: ['./media.scss', './learning-content.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LearningContentComponent {
  private readonly learningService = inject(LearningService);
  private readonly notificationService = inject(NotificationService);
  private readonly videoService = inject(VideoService);

  readonly learning = input.required<LearningDetails>();
  readonly isBitesizeLearning = input.required<boolean>();
  readonly launch = input.required<Loaded<LearningLaunch>>();

  protected readonly VideoSource = VideoSource;
  /** Links and audio are known by small letters only. */
  protected readonly type = computed(() => {
    const subResourceType = this.learning().subResourceType ?? '';
    const type = subResourceType.toLowerCase();
    return type === 'link' || type === 'soundcloud' ? subResourceType : type;
  });
  protected readonly videoSource = computed(() => this.videoService.getVideoSource(this.learning().videoUrl));
  protected readonly videoId = computed(() => this.videoService.getVideoId(this.learning().videoUrl));
  private videoLaunch = Subscription.EMPTY;
  private soundCloudLaunched = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.videoLaunch.unsubscribe());
  }

  /** Each time that the video starts. */
  protected launchVideo(): void {
    this.videoLaunch = this.launchAgain().subscribe({
      error: () => this.notificationService.showToast('error', 'learning.error'),
    });
  }

  /** Once, and without a word when it fails: the next time that the user presses play, it is tried again. */
  protected launchSoundCloud(): void {
    if (this.soundCloudLaunched) return;
    this.soundCloudLaunched = true;
    this.launchAgain().subscribe({ error: () => (this.soundCloudLaunched = false) });
  }

  private launchAgain() {
    return this.learningService.getLearningResource(this.learning().id, this.isBitesizeLearning());
  }
}
