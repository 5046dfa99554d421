import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { PlatformService } from '@app/core';
import { PagePlacesService } from '../page/page-places.service';

/**
 * A page body with a side column. On narrow windows the side column stands above the main one or is not shown. It
 * scrolls in the place of its page.
 */
@Component({
  selector: 'orvel-container',
  template: `
    <div class="sidebar" [class]="leftColumnSize()"><ng-content select="[sidebar]" /></div>
    <div #main class="main"><ng-content select="[main]" /></div>
  `,
  styleUrl: './container.component.scss',
  host: { '[class.sidebar-hidden]': 'isSidebarHidden()', '[class.fixed]': '!canScroll()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContainerComponent {
  readonly leftColumnSize = input<'hidden' | 'small' | 'medium'>('medium');
  readonly isSidebarHidden = input(true);
  readonly canScroll = input(true);

  private readonly main = viewChild.required<ElementRef<HTMLElement>>('main');

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef);
    const platformService = inject(PlatformService);
    const places = inject(PagePlacesService);
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const scroller = platformService.isDesktopSize() || this.isSidebarHidden() ? this.main() : host;
      destroyRef.onDestroy(places.open(scroller.nativeElement));
    });
  }
}
