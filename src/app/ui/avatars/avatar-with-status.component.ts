import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { DotComponent } from '../icons/dot.component';
import { AvatarComponent } from './avatar.component';

/** An avatar with a dot that tells whether the person is there. A group chat has an icon and no dot. */
@Component({
  selector: 'orvel-avatar-with-status',
  imports: [AvatarComponent, DotComponent],
  template: `
    <orvel-avatar
      [size]="size()"
      [mode]="mode()"
      [backgroundColor]="backgroundColor()"
      [textColor]="textColor()"
      [initials]="initials()"
      [thumbnailUrl]="thumbnailUrl()"
      [disabled]="disabled()"
      [icon]="isGroupChat() ? 'user-group-3' : undefined"
    />
    @if (!isGroupChat() && !hideStatus()) {
      <orvel-dot [class]="status()" [size]="dotSize()" [isBordered]="true" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      flex: none;
      width: fit-content;
    }

    orvel-dot {
      position: absolute;
      right: 0;
      bottom: 2px;
    }

    .online {
      --orvel-dot-background: var(--orvel-color-success);
    }

    .offline {
      --orvel-dot-background: var(--orvel-color-error);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AvatarWithStatusComponent extends AvatarComponent {
  readonly status = input('offline');
  readonly hideStatus = input(false);
  readonly dotSize = input<'xs' | 's' | 'm' | 'l' | 'xl'>('m');
  override readonly initials = input('');
  readonly isGroupChat = input(false);
}
