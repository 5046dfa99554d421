import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { SoundCloudService, environment } from '@app/core';

interface SoundCloudWidget {
  bind(event: 'play', listener: () => void): void;
}

declare global {
  var SC: { Widget(frame: HTMLIFrameElement): SoundCloudWidget } | undefined;
}

/** Plays audio of SoundCloud's. */
@Component({
  selector: 'orvel-sound-cloud-player',
  template: `
    <iframe
      #frame
      title="Soundcloud player"
      width="100%"
      height="300"
      scrolling="no"
      allow="autoplay"
      (load)="reportPlaying()"
    ></iframe>
  `,
  styles: `
    iframe {
      display: block;
      border: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SoundCloudPlayerComponent {
  private readonly soundCloudService = inject(SoundCloudService);

  /** The page of the track. */
  readonly url = input.required<string>();
  readonly onPlay = output();

  private readonly frame = viewChild.required<ElementRef<HTMLIFrameElement>>('frame');

  constructor() {
    afterNextRender(() => {
      const address = environment.soundCloud.replace('{url}', () => encodeURI(this.url()));
      this.frame().nativeElement.src = address;
    });
  }

  /** Without the programming interface the player just plays. */
  protected async reportPlaying(): Promise<void> {
    const frame = this.frame().nativeElement;
    if (!frame.src) return;
    await this.soundCloudService.addSoundCloudScript();
    globalThis.SC?.Widget(frame).bind('play', () => this.onPlay.emit());
  }
}
