import { ChangeDetectionStrategy, Component, inject, input, output, viewChildren } from '@angular/core';
import { EnabledMenuItemsPipe, NavigationLink } from '@app/core';
import { ResourceManagementService } from '@app/learning';
import { opensOutside } from '../opens-outside';
import { MenuMoreContentItemComponent } from './menu-more-content-item.component';

/** The sections of the "more" panel, one unfolded at a time. */
@Component({
  selector: 'orvel-menu-more-content',
  imports: [EnabledMenuItemsPipe, MenuMoreContentItemComponent],
  template: `
    <ul>
      @for (section of sections() | enabledMenuItems; track section.name; let index = $index) {
        <li>
          <orvel-menu-more-content-item
            [section]="section"
            (click)="showDetails(index)"
            (onClick)="onClick(section)"
          />
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      padding: 0 24px;
      overflow-y: auto;
      scrollbar-width: none;
    }

    li {
      contain: paint; /* or the browser draws all icons below anew when a section unfolds */
      border-bottom: 1px solid color-mix(in srgb, currentColor 18%, transparent);
    }
  `,
  host: { role: 'navigation' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuMoreContentComponent {
  private readonly resourceManagementService = inject(ResourceManagementService);

  readonly sections = input<NavigationLink[]>([]);
  readonly setDisplay = output();
  private readonly items = viewChildren(MenuMoreContentItemComponent);

  protected showDetails(index: number): void {
    for (const [position, item] of this.items().entries()) if (position !== index) item.close();
  }

  protected onClick(section: NavigationLink): void {
    if (section.link && opensOutside(section)) {
      void this.resourceManagementService.inAppBrowserOpen(section.link);
    }
    this.setDisplay.emit();
  }
}
