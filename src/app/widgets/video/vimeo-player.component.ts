import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { I18nPipe } from '@app/core';
import { VideoService } from './video.service';

/** Plays a video of Vimeo's. While that can't be reached, or the address names none, it is a link. */
@Component({
  selector: 'orvel-vimeo-player',
  imports: [I18nPipe],
  template: `
    @if (playerUrl()) {
      <iframe
        #frame
        allow="autoplay; fullscreen; picture-in-picture"
        referrerpolicy="strict-origin-when-cross-origin"
        [style.visibility]="isReady() ? null : 'hidden'"
        [title]="'tile.video' | i18n"
      ></iframe>
    }
    @if (!isReady()) {
      <a target="_blank" rel="noopener" [href]="url()">{{ url() }}</a>
    }
  `,
  styleUrl: './video-player.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.screen]': '!!playerUrl()' },
})
export class VimeoPlayerComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly videoService = inject(VideoService);

  readonly url = input.required<string>();
  readonly onPlay = output();

  protected readonly playerUrl = computed(() => this.videoService.parseVimeoUrl(this.url()));
  protected readonly isReady = signal(false);
  private readonly frame = viewChild<ElementRef<HTMLIFrameElement>>('frame');

  constructor() {
    afterNextRender(() => {
      const frame = this.frame()?.nativeElement;
      if (frame) void this.load(frame);
    });
  }

  private async load(frame: HTMLIFrameElement): Promise<void> {
    frame.src = this.playerUrl()!;
    const { default: Player } = await import('@vimeo/player');
    if (this.destroyRef.destroyed) return;
    // Given a frame, the package adds no markup of its own, which the content security policy would refuse.
    const player = new Player(frame);
    player.on('playing', () => this.onPlay.emit());
    this.destroyRef.onDestroy(() => void player.destroy());
    await player.ready();
    this.isReady.set(true);
  }
}
