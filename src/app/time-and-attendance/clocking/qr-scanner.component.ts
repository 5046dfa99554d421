import { CdkTrapFocus } from '@angular/cdk/a11y';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  ViewEncapsulation,
  afterRenderEffect,
  inject,
  viewChild,
} from '@angular/core';
import { I18nPipe, onStepBack } from '@app/core';
import { OrvelIconComponent } from '@app/ui/components';
import { QrService } from './qr.service';

/** Covers the page while a code is looked for: what the camera sees, a frame to aim with, and the way out. */
@Component({
  selector: 'orvel-qr-scanner',
  imports: [CdkTrapFocus, I18nPipe, OrvelIconComponent],
  template: `
    <div #view class="view" cdkTrapFocus cdkTrapFocusAutoCapture>
      <i class="viewfinder"></i>
      <button type="button" [attr.aria-label]="'common.close' | i18n" (click)="qrService.stopScan()">
        <orvel-icon type="filled" icon="close" />
      </button>
    </div>
  `,
  styleUrl: './qr-scanner.component.scss',
  encapsulation: ViewEncapsulation.None, // all that lies around this element gives way to it
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QrScannerComponent {
  protected readonly qrService = inject(QrService);
  private readonly view = viewChild.required<ElementRef<HTMLElement>>('view');

  constructor() {
    onStepBack(() => this.qrService.stopScan());
    inject(DestroyRef).onDestroy(() => this.qrService.stopScan());
    afterRenderEffect({
      write: () => {
        const picture = this.qrService.picture();
        if (picture) this.view().nativeElement.prepend(picture);
      },
    });
  }
}
