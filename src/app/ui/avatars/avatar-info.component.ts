import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { HighlightPipe } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';
import { AvatarWithStatusComponent } from './avatar-with-status.component';

/** A person's avatar, name and place of work, in the large block with a rating. */
@Component({
  selector: 'orvel-avatar-info',
  imports: [AvatarWithStatusComponent, HighlightPipe, NgTemplateOutlet, OrvelIconComponent],
  templateUrl: './avatar-info.component.html',
  styleUrl: './avatar-info.component.scss',
  host: {
    '[class.avatar-info--column]': "direction() === 'column'",
    '[class.avatar-info--large]': "infoSize() !== 'm'",
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AvatarInfoComponent extends AvatarWithStatusComponent {
  readonly direction = input<'row' | 'column'>('row');
  readonly infoSize = input<'m' | 'l'>('m');
  readonly fullName = input<string>();
  readonly ocupation = input<string>();
  readonly businessUnit = input<string>();
  readonly rating = input<number>();
  readonly isClickable = input(false);
  readonly highlight = input('');

  protected readonly stars = [1, 2, 3, 4, 5];
}
