/*
 * Draws a URL as a QR code on a canvas, with an icon on a white disc in the middle. The drawing is
 * redone after rendering whenever the URL changes.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  input,
  viewChild,
} from '@angular/core';
import { encodeQR } from 'qr';

/** Brings the code generator with it, so have it `@defer`red. */
@Component({
  selector: 'orvel-qr-code',
  template: `
    <canvas #canvas role="img" [attr.aria-label]="ariaLabel()"></canvas>
    <span><img src="/assets/images/brand/pavo-icon-dark.svg" alt="" /></span>
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      width: 452px;
      max-width: min(100%, 60vh); // whoever scans it has to see all of it, also on a phone on its side
    }

    canvas {
      display: block;
      width: 100%;
      border-radius: var(--orvel-radius-card);
      image-rendering: pixelated;
    }

    // It shrinks with the code, or it would hide too much of a small one.
    span {
      position: absolute;
      inset: 50% auto auto 50%;
      display: grid;
      place-items: center;
      width: calc(100% * 62 / 452);
      aspect-ratio: 1;
      border-radius: 50%;
      background: var(--orvel-color-white);
      translate: -50% -50%;
    }

    img {
      width: 65%;
    }
  `,
  host: { '[attr.aria-label]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class QrCodeComponent {
  readonly url = input.required<string>();
  /**
   * Goes to the canvas, which has the image role. The host binding removes the attribute from the
   * element itself, so the label is there only once.
   */
  readonly ariaLabel = input<string>(undefined, { alias: 'aria-label' });

  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');

  constructor() {
    // Runs once the canvas is in the DOM, and again when a signal read in `draw` changes.
    afterRenderEffect(() => this.draw(this.canvas().nativeElement));
  }

  /** One pixel for each square; the styles make them larger. */
  private draw(canvas: HTMLCanvasElement): void {
    // A matrix of booleans that includes the border: a code of 21 squares gives 21 + 2 * 4 = 29
    // rows. Error correction has to make up for what the disc hides, so its size and this level
    // belong together.
    const rows = encodeQR(this.url(), 'raw', { ecc: 'low', border: 4 });
    // Setting the size clears the canvas and resets its context, so it has to come before the
    // colours.
    canvas.width = canvas.height = rows.length;
    const context = canvas.getContext('2d')!;
    context.fillStyle = '#f3f2f5';
    context.fillRect(0, 0, rows.length, rows.length);
    context.fillStyle = '#000000';
    rows.forEach((row, y) => row.forEach((isDark, x) => isDark && context.fillRect(x, y, 1, 1)));
  }
}
