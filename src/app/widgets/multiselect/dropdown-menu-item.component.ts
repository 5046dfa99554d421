import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AvatarComponent, AvatarSize, OrvelIconComponent } from '@app/ui/components';

/** One row of a list of choices. */
@Component({
  selector: 'orvel-dropdown-menu-item',
  imports: [AvatarComponent, OrvelIconComponent],
  template: `
    @switch (type()) {
      @case ('icon') {
        @if (icon()) {
          <orvel-icon [icon]="icon()" />
        }
      }
      @case ('avatar') {
        <orvel-avatar
          aria-hidden="true"
          mode="thumbnail"
          [size]="avatarSize()"
          [initials]="avatarInitials() ?? ''"
          [thumbnailUrl]="avatarUrl()"
        />
      }
      @case ('dot') {
        <span class="dot bg--brand"></span>
      }
      @case ('colour') {
        <span class="dot dot--big" [class]="'bg--' + colour()"></span>
      }
    }
    {{ label() }}
  `,
  styleUrl: './dropdown-menu-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.selected]': 'selected()', '[attr.aria-disabled]': 'disabled() || null' },
})
export class DropdownMenuItemComponent {
  readonly type = input<'default' | 'icon' | 'avatar' | 'dot' | 'colour'>('default');
  readonly selected = input(false);
  readonly disabled = input(false);
  readonly label = input('');
  readonly icon = input<string>();
  readonly avatarSize = input<AvatarSize>('m');
  readonly avatarUrl = input<string>();
  readonly avatarInitials = input<string>();
  readonly colour = input<string>();
}
