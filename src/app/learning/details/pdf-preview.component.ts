import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  effect,
  inject,
  input,
  signal,
  untracked,
} from '@angular/core';
import { trustScript } from '@app/core';
import { EmptyStateComponent } from '@app/widgets/components';
import { PdfViewerModule } from 'ng2-pdf-viewer';
import { GlobalWorkerOptions, version } from 'pdfjs-dist';

/** What the viewer's package needs beside its code. The build puts it there. */
const ASSETS = '/assets/pdf';

/** All pages of a document, in a frame of their own. Only those near the window are drawn. */
@Component({
  selector: 'orvel-pdf-preview',
  imports: [EmptyStateComponent, PdfViewerModule],
  template: `
    @if (hasFailed()) {
      <orvel-empty-state [hasFailed]="true" (onRetry)="open()" />
    } @else if (source(); as source) {
      <pdf-viewer
        zoom-scale="page-width"
        [src]="source"
        [zoom]="1"
        [autoresize]="true"
        [original-size]="false"
        [rotation]="0"
        [show-all]="true"
        (error)="hasFailed.set(true)"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      height: 560px;
      padding: 12px;
      background: var(--orvel-color-base-100);
    }

    pdf-viewer {
      height: 100%;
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
  readonly file = input.required<Blob>();

  protected readonly source = signal<object | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  private worker?: Worker;

  constructor() {
    effect(() => {
      this.file();
      untracked(() => void this.open());
    });
    inject(DestroyRef).onDestroy(() => this.worker?.terminate());
  }

  protected async open(): Promise<void> {
    this.startWorker();
    this.hasFailed.set(false);
    this.source.set({
      data: await this.file().arrayBuffer(),
      cMapUrl: `${ASSETS}/cmaps/`,
      standardFontDataUrl: `${ASSETS}/standard_fonts/`,
    });
  }

  /** By itself the package would fetch one from a public address, and draw on the page's own thread without it. */
  private startWorker(): void {
    this.worker?.terminate();
    const address = trustScript(`${ASSETS}/build/pdf.worker.min.mjs?${version}`);
    this.worker = new Worker(address, { type: 'module' });
    this.worker.onerror = () => this.hasFailed.set(true);
    GlobalWorkerOptions.workerPort = this.worker;
  }
}
