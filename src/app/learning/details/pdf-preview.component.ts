import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
} from '@angular/core';
import { trustScript } from '@app/core';
import { OrvelSpinnerComponent } from '@app/ui/components';
import { EmptyStateComponent } from '@app/widgets/components';
import { PdfViewerModule } from 'ng2-pdf-viewer';
import { GlobalWorkerOptions, version } from 'pdfjs-dist';

/** What the viewer's package needs beside its code. The build puts it there. */
const ASSETS = '/assets/pdf';

/** All pages of a document, in a frame of their own. Only those near the window are drawn. */
@Component({
  selector: 'orvel-pdf-preview',
  imports: [EmptyStateComponent, OrvelSpinnerComponent, PdfViewerModule],
  template: `
    @if (hasFailed()) {
      <orvel-empty-state [hasFailed]="true" (onRetry)="retry()" />
    } @else {
      @if (isLoading()) {
        <orvel-spinner />
      }
      @if (source(); as source) {
        <pdf-viewer
          zoom-scale="page-width"
          [src]="source"
          [zoom]="1"
          [autoresize]="true"
          [original-size]="false"
          [rotation]="0"
          [show-all]="true"
          (after-load-complete)="isLoading.set(false)"
          (error)="hasFailed.set(true)"
        />
      }
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      height: 560px;
      padding: 12px;
      background: var(--orvel-color-base-100);
    }

    pdf-viewer {
      height: 100%;
    }

    orvel-spinner {
      position: absolute;
      inset: 0;
      align-items: center;
      justify-content: center;
    }

    @media (width >= 992px) {
      :host {
        height: max(420px, calc(100dvh - 372px));
        padding: 16px;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PdfPreviewComponent {
  /** None while it is on its way: the viewer gets ready meanwhile. */
  readonly file = input<Blob>();

  /** What has come may be no document, as in a network that asks for a login first. */
  readonly onRetry = output();

  protected readonly source = signal<object | undefined>(undefined);
  protected readonly isLoading = signal(true);
  protected readonly hasFailed = signal(false);
  private worker?: Worker;

  constructor() {
    this.startWorker();
    effect(() => {
      const file = this.file();
      untracked(() => void this.open(file));
    });
    inject(DestroyRef).onDestroy(() => this.worker?.terminate());
  }

  protected retry(): void {
    this.startWorker();
    this.onRetry.emit();
  }

  private async open(file?: Blob): Promise<void> {
    this.source.set(undefined);
    this.isLoading.set(true);
    const data = await file?.arrayBuffer();
    if (!data) return;
    const [cMapUrl, standardFontDataUrl] = [`${ASSETS}/cmaps/`, `${ASSETS}/standard_fonts/`];
    this.source.set({ data, cMapUrl, standardFontDataUrl });
  }

  /**
   * By itself the package would fetch one from a public address, and draw on the page's own thread without it. The
   * "legacy" one also runs on phones that are a few years old.
   */
  private startWorker(): void {
    this.worker?.terminate();
    this.hasFailed.set(false);
    const address = trustScript(`${ASSETS}/legacy/build/pdf.worker.min.mjs?${version}`);
    this.worker = new Worker(address, { type: 'module' });
    this.worker.onerror = () => this.hasFailed.set(true);
    GlobalWorkerOptions.workerPort = this.worker;
  }
}
