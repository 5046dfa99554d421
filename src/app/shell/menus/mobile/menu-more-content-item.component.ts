import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { EnabledMenuItemsPipe, I18nPipe, NavigationLink } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { opensOutside } from '../opens-outside';

/** A section of the "more" panel: a page, or a group of pages that folds open. */
@Component({
  selector: 'orvel-menu-more-content-item',
  imports: [EnabledMenuItemsPipe, I18nPipe, OrvelIconComponent, RouterLink],
  templateUrl: './menu-more-content-item.component.html',
  styleUrl: './menu-more-content-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuMoreContentItemComponent {
  readonly section = input.required<NavigationLink>();
  readonly onClick = output();

  protected readonly expanded = signal(false);
  protected readonly opensOutside = opensOutside;

  close(): void {
    this.expanded.set(false);
  }

  protected toggleExpand(): void {
    this.expanded.update((isExpanded) => !isExpanded);
  }

  protected onClickEvent(): void {
    this.onClick.emit();
  }
}
