import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { DotComponent } from './dot.component';
import { OrvelIconComponent } from './orvel-icon.component';

/** Its "aria-label" names a button that has no label. */
@Component({
  selector: 'orvel-sidebar-button',
  imports: [DotComponent, OrvelIconComponent],
  templateUrl: './sidebar-button.component.html',
  styleUrl: './sidebar-button.component.scss',
  host: { '[attr.aria-label]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SidebarButtonComponent {
  readonly icon = input<string>();
  readonly size = input<'s' | 'm'>('m');
  readonly type = input<'circle' | 'pill'>('circle');
  readonly selected = input(false);
  readonly disabled = input(false);
  readonly dot = input(false);
  readonly label = input('');
  readonly badge = input('');
  /** What the badge counts, with the space before it: only screen readers need to be told. */
  readonly badgeWord = input('');
  readonly iconAtRight = input(false);
  readonly ariaLabel = input<string>(undefined, { alias: 'aria-label' });
  readonly onClick = output();
}
