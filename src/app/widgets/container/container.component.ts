import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A page body with a side column. On narrow windows the side column stands above the main one or is not shown. */
@Component({
  selector: 'orvel-container',
  template: `
    <div class="sidebar" [class]="leftColumnSize()"><ng-content select="[sidebar]" /></div>
    <div class="main"><ng-content select="[main]" /></div>
  `,
  styleUrl: './container.component.scss',
  host: { '[class.sidebar-hidden]': 'isSidebarHidden()', '[class.fixed]': '!canScroll()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContainerComponent {
  readonly leftColumnSize = input<'hidden' | 'small' | 'medium'>('medium');
  readonly isSidebarHidden = input(true);
  readonly canScroll = input(true);
}
