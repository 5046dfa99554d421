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
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { onStepBack } from '@app/core';
import { filter } from 'rxjs';
import { BadgeType } from '../badges/badge-type';
import { OrvelModalService } from '../modal/modal.service';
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
  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly modalService = inject(OrvelModalService);

  readonly title = input<string>();
  readonly badge = input(BadgeType.None);
  readonly size = input<'m' | 'l'>('m');
  readonly customHeader = input(false);
  readonly showBorderInMobile = input(false);
  readonly disableScroll = input(false);
  /** Otherwise a step back leaves the page, and the drawer with it. */
  readonly closesByStepBack = input(true);
  readonly onClose = output();

  private readonly panel = viewChild.required<ElementRef<HTMLElement>>('panel');

  constructor() {
    const pageCover = inject(PageCoverService);
    onStepBack(() => this.leave(), this.closesByStepBack);
    // In time to see what has the focus: the panel takes it after that.
    afterNextRender({ write: () => this.destroyRef.onDestroy(pageCover.coverPage(this.host)) });
    afterEveryRender({ write: () => this.namePanel() });
  }

  /** For the user's ways out: asks first when something typed would be lost. */
  leave(): void {
    this.modalService
      .canLeave(this.host)
      .pipe(filter(Boolean), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.onClose.emit());
  }

  /** After its heading, which may be the host's own. */
  private namePanel(): void {
    const { nativeElement: panel } = this.panel();
    panel.setAttribute('aria-label', panel.querySelector('h1, h2, h3')?.textContent.trim() ?? '');
  }
}
