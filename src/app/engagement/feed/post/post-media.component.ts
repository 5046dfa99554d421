import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { I18nPipe, PlatformService, nearWindow, restsNearWindow } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { VideoService } from '@app/widgets';
import { SliderComponent } from '@app/widgets/components';
import { VimeoPlayerComponent } from '@app/widgets/video/vimeo-player.component';
import { YoutubePlayerComponent } from '@app/widgets/video/youtube-player.component';
import { PostListItem } from '../feed.models';
import { ImagePreviewDirective } from '../image-preview/image-preview.directive';
import { PostSlideComponent } from './post-slide.component';

const SLIDER_CONFIG = {
  perPage: 1,
  drag: false,
  arrows: true,
  omitEnd: true,
  heightRatio: 9 / 16,
  width: '100%',
};

/** The post's video, or its pictures. On a card the video is a still that leads to the post. */
@Component({
  selector: 'orvel-post-media',
  imports: [
    I18nPipe,
    ImagePreviewDirective,
    OrvelIconComponent,
    SliderComponent,
    VimeoPlayerComponent,
    YoutubePlayerComponent,
  ],
  templateUrl: './post-media.component.html',
  styleUrl: './post-media.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PostMediaComponent {
  private readonly isMobile = inject(PlatformService).isMobile;
  private readonly videoService = inject(VideoService);

  readonly post = input.required<Pick<PostListItem, 'title' | 'video' | 'thumbnailUrl' | 'images'>>();
  readonly plays = input(false);
  readonly showPostContent = output();

  protected readonly isNear = signal(false);
  protected readonly youtubeId = computed(() => this.videoService.getVideoId(this.post().video?.url ?? ''));
  protected readonly sliderConfig = computed(() =>
    this.isMobile() ? { ...SLIDER_CONFIG, drag: true, arrows: false } : SLIDER_CONFIG,
  );
  protected readonly slide = PostSlideComponent;

  constructor() {
    const { nativeElement: host } = inject<ElementRef<Element>>(ElementRef);
    void nearWindow(host)
      .then(() => this.post().video && restsNearWindow(host))
      .then(() => this.isNear.set(true));
  }
}
