import { CdkTrapFocus } from '@angular/cdk/a11y';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterEveryRender,
  afterNextRender,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { BadgeType } from '../badges/badge-type';
import { PageCoverService } from '../modal/page-cover.service';
import { ViewHeaderComponent } from '../view-header/view-header.component';

/** A panel over the page. It is open while its host renders it, and only asks to be closed. */
@Component({
  selector: 'orvel-drawer',
  imports: [CdkTrapFocus, ViewHeaderComponent],
  templateUrl: './drawer.component.html',
  styleUrl: './drawer.component.scss',
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DrawerComponent {
  readonly title = input<string>();
  readonly badge = input(BadgeType.None);
  readonly size = input<'m' | 'l'>('m');
  readonly customHeader = input(false);
  readonly showBorderInMobile = input(false);
  readonly showButtonsInDrawer = input(false);
  readonly showFooterSeparator = input(false);
  readonly disableScroll = input(false);
  readonly onClose = output();

  private readonly panel = viewChild.required<ElementRef<HTMLElement>>('panel');

  constructor() {
    const { nativeElement: host } = inject<ElementRef<HTMLElement>>(ElementRef);
    const destroyRef = inject(DestroyRef);
    const pageCover = inject(PageCoverService);
    // In time to see what has the focus: the panel takes it after that.
    afterNextRender({ write: () => destroyRef.onDestroy(pageCover.coverPage(host)) });
    afterEveryRender({ write: () => this.namePanel() });
  }

  /** After its heading, which may be the host's own. */
  private namePanel(): void {
    const { nativeElement: panel } = this.panel();
    panel.setAttribute('aria-label', panel.querySelector('h1, h2, h3')?.textContent.trim() ?? '');
  }
}
