import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { VideoService } from '@app/widgets';
import { VimeoPlayerComponent, YoutubePlayerComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-videos',
  imports: [ExampleComponent, VimeoPlayerComponent, YoutubePlayerComponent],
  template: `
    <gallery-example name="YouTube">
      @for (url of youtubeUrls; track url) {
        <orvel-youtube-player
          [videoId]="videoService.getVideoId(url)"
          [url]="url"
          (onPlay)="youtubePlays.set(youtubePlays() + 1)"
        />
      }
      <output>Started {{ youtubePlays() }} times</output>
    </gallery-example>
    <gallery-example name="Vimeo">
      @for (url of vimeoUrls; track url) {
        <orvel-vimeo-player [url]="url" (onPlay)="vimeoPlays.set(vimeoPlays() + 1)" />
      }
      <output>Started {{ vimeoPlays() }} times</output>
    </gallery-example>
  `,
  styles: `
    orvel-youtube-player,
    orvel-vimeo-player {
      flex: 1 1 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class VideosSection {
  protected readonly videoService = inject(VideoService);
  protected readonly youtubeUrls = ['https://youtu.be/aqz-KE-bpKQ', 'https://www.youtube.com/@blender'];
  protected readonly youtubePlays = signal(0);
  protected readonly vimeoUrls = ['https://vimeo.com/1084537', 'https://vimeo.com/'];
  protected readonly vimeoPlays = signal(0);
}
