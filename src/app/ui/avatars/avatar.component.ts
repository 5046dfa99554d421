import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input, linkedSignal, output } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';

export type AvatarSize = 'xxs' | 'xs' | 's' | 'm' | 'ml' | 'l' | 'xl' | 'xxl';

/** A person as a round picture, else as initials. An employee's disc is a button. */
@Component({
  selector: 'orvel-avatar',
  imports: [I18nPipe, NgTemplateOutlet, OrvelIconComponent],
  templateUrl: './avatar.component.html',
  styleUrl: './avatar.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AvatarComponent {
  readonly size = input<AvatarSize>('m');
  readonly mode = input<'initials' | 'thumbnail'>('initials');
  readonly backgroundColor = input('brand');
  readonly textColor = input('white');
  readonly initials = input('op');
  readonly icon = input<string>();
  readonly disabled = input(false);
  readonly isEmployee = input(false);
  /** Whose page the button leads to. */
  readonly employeeName = input<string | null>();
  readonly thumbnailUrl = input<string>();
  readonly onClickUser = output<MouseEvent>();

  /** Emptied when the picture can't be had, so that the initials stand in for it. */
  protected readonly pictureUrl = linkedSignal(() => {
    const url = this.mode() === 'thumbnail' && this.thumbnailUrl();
    return url ? withTime(url) : '';
  });
}

let timeOfDrawing: number | undefined;

/**
 * The time in the address brings a picture that was changed since. All avatars drawn in one go
 * share it: the face beside thirty messages is fetched once.
 */
function withTime(url: string): string {
  if (!timeOfDrawing) {
    timeOfDrawing = Date.now();
    queueMicrotask(() => (timeOfDrawing = undefined));
  }
  return `${url}${url.includes('?') ? '&' : '?'}${timeOfDrawing}`;
}
