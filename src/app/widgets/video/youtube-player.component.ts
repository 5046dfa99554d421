import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  computed,
  inject,
  input,
  output,
  signal,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { YouTubePlayer } from '@angular/youtube-player';
import { from, map } from 'rxjs';
import { initVideoPlayerApi } from '@app/core';

/** YouTube's number for the state "playing". */
const PLAYING = 1;

/**
 * Plays a video of YouTube's. It is a link without an identifier, while YouTube can't be reached, and where the player
 * refuses: it plays nothing for some phones' shells.
 */
@Component({
  selector: 'orvel-youtube-player',
  imports: [YouTubePlayer],
  template: `
    @if (videoId() && hasApi() && refused() !== videoId()) {
      <youtube-player
        disablePlaceholder
        [loadApi]="false"
        [videoId]="videoId()!"
        [width]="videoWidth()"
        [height]="videoHeight()"
        (stateChange)="reportPlaying($event.data)"
        (error)="refused.set(videoId())"
      />
    } @else if (address(); as address) {
      <a target="_blank" rel="noopener" [href]="address">{{ address }}</a>
    }
  `,
  styleUrl: './video-player.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.screen]': '!!videoId()' },
})
export class YoutubePlayerComponent {
  readonly videoId = input<string | null>();
  /** The video's own address, for the link. */
  readonly url = input<string>();
  readonly onPlay = output();

  protected readonly hasApi = toSignal(from(initVideoPlayerApi()).pipe(map(() => !!globalThis.YT)));
  protected readonly address = computed(
    () => this.url() ?? (this.videoId() && `https://www.youtube.com/watch?v=${this.videoId()}`),
  );
  protected readonly refused = signal<string | null | undefined>(null);
  protected readonly videoWidth = signal(640);
  protected readonly videoHeight = computed(() => this.videoWidth() / (16 / 9));

  constructor() {
    const observer = new ResizeObserver(([{ contentRect }]) => this.videoWidth.set(contentRect.width));
    observer.observe(inject<ElementRef<HTMLElement>>(ElementRef).nativeElement);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }

  protected reportPlaying(state: number): void {
    if (state === PLAYING) this.onPlay.emit();
  }
}
