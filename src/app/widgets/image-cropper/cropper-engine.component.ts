import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { OrvelIconComponent } from '@app/ui/components';
import { EMPTY, Observable, catchError, from, switchMap } from 'rxjs';

interface Picture {
  image: ImageBitmap;
  /** The image in about the size of the screen: quick enough to be drawn on every frame. */
  preview: ImageBitmap;
}

/** No screen shows more, and phones encode no canvas far beyond it. */
const MAX_SIDE = 4096;
/** By how much a sum or a quotient of scales may miss its exact value. */
const HAIR = 1e-6;

const ARROWS: Record<string, [x: number, y: number]> = {
  ArrowLeft: [-10, 0],
  ArrowRight: [10, 0],
  ArrowUp: [0, -10],
  ArrowDown: [0, 10],
};

/** A picture under a fixed frame. The user moves and zooms it; `crop` cuts out what lies in the frame. */
@Component({
  selector: 'orvel-cropper-engine',
  imports: [OrvelIconComponent],
  template: `
    <canvas
      #canvas
      role="application"
      tabindex="0"
      [attr.aria-label]="hint() || null"
      [class.dragged]="isDragging()"
      [width]="width() * pixelRatio"
      [height]="height() * pixelRatio"
      (pointerdown)="press($event)"
      (pointermove)="move($event)"
      (pointerup)="release($event)"
      (pointercancel)="release($event)"
      (pointerleave)="release($event)"
      (wheel)="onWheel($event)"
      (keydown)="moveByKey($event)"
    ></canvas>
    @if (hint() && !isDragging()) {
      <div class="hint" aria-hidden="true"><orvel-icon icon="move" />{{ hint() }}</div>
    }
  `,
  styleUrl: './cropper-engine.component.scss',
  host: { '(window:resize)': 'redraw()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CropperEngineComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef);
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');

  readonly file = input<File>();
  readonly verticalCrop = input(false);
  readonly hint = input('');
  readonly zoomStep = input(0.05);
  readonly min = input(0.05);
  readonly max = input(1);
  readonly fillColor = input('#3D424FA3');
  readonly scale = input(1);
  readonly wheelScrollDisabled = input(true);
  readonly croppedImage = output<HTMLCanvasElement>();
  readonly scaleChange = output<number>();
  /** The browser can't read a picture from the file. */
  readonly loadFailed = output();

  private readonly cropperRatio = 1.196;
  /** Of the canvas, in CSS pixels like all lengths here. A fine screen draws each with several of its own. */
  protected readonly width = signal(500);
  protected readonly height = computed(() => Math.floor(this.width() / this.cropperRatio));
  protected readonly pixelRatio = devicePixelRatio;
  private readonly cropBox = computed(() => this.defineCropperBox());

  private readonly picture = signal<Picture | null>(null);
  private readonly currentScale = linkedSignal(this.scale);
  private readonly offsetX = signal(0);
  private readonly offsetY = signal(0);

  protected readonly isDragging = signal(false);
  /** The mouse or up to two fingers on the canvas, where they were last. */
  private readonly pointers = new Map<number, PointerEvent>();
  private pinchBase = 0;
  private pinchStartScale = 1;

  /** Whether there is something for `reset` to take back, or the frame is not the usual one. */
  readonly changed = computed(() => {
    const image = this.picture()?.image;
    if (this.verticalCrop() || !image) return this.verticalCrop();
    const [x, y] = this.centre(image);
    const isMoved = this.offsetX() !== x || this.offsetY() !== y;
    return isMoved || this.currentScale() !== this.getInitialScale(image);
  });

  constructor() {
    afterNextRender(() => this.redraw());
    afterRenderEffect({ write: () => this.draw() });
    toObservable(this.file)
      .pipe(
        switchMap((file) => (file ? this.load(file) : EMPTY)),
        takeUntilDestroyed(),
      )
      .subscribe((picture) => {
        this.picture.set(picture);
        this.reset();
      });
    // A photo takes some 50 MB of memory.
    effect((onCleanup) => {
      const picture = this.picture();
      onCleanup(() => {
        picture?.image.close();
        picture?.preview.close();
      });
    });
  }

  /** Fits the canvas to its box, which starts a new drawing. */
  redraw(): void {
    this.width.set(this.host.nativeElement.clientWidth);
  }

  /** Shows the whole picture again, in the middle. */
  reset(): void {
    const image = this.picture()?.image;
    if (!image) return;
    this.isDragging.set(false);
    this.setScale(this.getInitialScale(image));
    const [x, y] = this.centre(image);
    this.offsetX.set(x);
    this.offsetY.set(y);
  }

  zoomIn(): void {
    this.zoom(this.zoomStep());
  }

  zoomOut(): void {
    this.zoom(-this.zoomStep());
  }

  /** Cuts out what lies in the frame, in the picture's own resolution. Beside the picture it is transparent. */
  crop(): HTMLCanvasElement {
    const { x, y, width, height } = this.cropBox();
    const scale = this.currentScale();
    const density = Math.min(1 / scale, MAX_SIDE / Math.max(width, height));
    const cutOut = document.createElement('canvas');
    cutOut.width = width * density + HAIR; // a canvas drops the fraction
    cutOut.height = height * density + HAIR;
    const image = this.picture()?.image;
    if (image) {
      const context = cutOut.getContext('2d')!;
      context.imageSmoothingQuality = 'high';
      // In whole pixels each pixel of the picture is copied as it is.
      context.drawImage(
        image,
        Math.round((this.offsetX() - x) * density),
        Math.round((this.offsetY() - y) * density),
        Math.round(image.width * scale * density),
        Math.round(image.height * scale * density),
      );
    }
    this.croppedImage.emit(cutOut);
    return cutOut;
  }

  protected press(event: PointerEvent): void {
    if (event.button || this.pointers.size === 2) return;
    this.pointers.set(event.pointerId, event);
    this.isDragging.set(true);
    if (this.pointers.size === 2) {
      this.pinchBase = this.getPinchDistance();
      this.pinchStartScale = this.currentScale();
    }
  }

  protected move(event: PointerEvent): void {
    const last = this.pointers.get(event.pointerId);
    if (!last) return;
    this.pointers.set(event.pointerId, event);
    if (this.pointers.size === 2) this.pinchScale();
    else if (this.isDragging()) this.moveBy(event.clientX - last.clientX, event.clientY - last.clientY);
  }

  /** The finger that stays after a pinch moves nothing: it would carry the picture off while it is lifted. */
  protected release(event: PointerEvent): void {
    if (this.pointers.delete(event.pointerId)) this.isDragging.set(false);
  }

  protected moveByKey(event: KeyboardEvent): void {
    const step = ARROWS[event.key];
    if (!step) return;
    event.preventDefault(); // the dialog may be longer than the screen
    this.moveBy(...step);
  }

  protected onWheel(event: WheelEvent): void {
    event.preventDefault();
    if (this.wheelScrollDisabled()) return;
    const step = event.deltaY < 0 ? this.zoomStep() : -this.zoomStep();
    if (!this.zoom(step)) this.scaleChange.emit(this.currentScale());
  }

  private moveBy(x: number, y: number): void {
    this.offsetX.update((offset) => offset + x);
    this.offsetY.update((offset) => offset + y);
  }

  private pinchScale(): void {
    const scale = (this.pinchStartScale * this.getPinchDistance()) / this.pinchBase;
    const stepped = Math.round(scale / this.zoomStep()) * this.zoomStep();
    const allowed = Math.min(Math.max(stepped, this.min()), this.max());
    if (allowed !== this.currentScale()) this.setScale(allowed);
  }

  private getPinchDistance(): number {
    const [one, other] = this.pointers.values();
    return Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY);
  }

  /** Goes one step if that stays in bounds: up to `max`, but never down to `min`. */
  private zoom(step: number): boolean {
    const scale = this.currentScale() + step;
    const isAllowed = step > 0 ? scale <= this.max() + HAIR : scale > this.min() + HAIR;
    if (isAllowed) this.setScale(scale);
    return isAllowed;
  }

  private setScale(scale: number): void {
    this.currentScale.set(scale);
    this.scaleChange.emit(scale);
  }

  private getInitialScale({ width, height }: ImageBitmap): number {
    return Math.min(this.width() / width, this.height() / height);
  }

  private centre({ width, height }: ImageBitmap): [x: number, y: number] {
    const scale = this.currentScale();
    return [(this.width() - width * scale) / 2, (this.height() - height * scale) / 2];
  }

  private defineCropperBox(): { x: number; y: number; width: number; height: number } {
    const width = this.width() * (this.verticalCrop() ? 0.57 : 1);
    const height = this.height() * (this.verticalCrop() ? 1 : 0.65);
    return { x: (this.width() - width) / 2, y: (this.height() - height) / 2, width, height };
  }

  private draw(): void {
    const context = this.canvas().nativeElement.getContext('2d')!;
    context.setTransform(this.pixelRatio, 0, 0, this.pixelRatio, 0, 0);
    context.clearRect(0, 0, this.width(), this.height());
    const picture = this.picture();
    if (!picture) return;
    const { image, preview } = picture;
    const width = image.width * this.currentScale();
    const height = image.height * this.currentScale();
    const isSharp = preview.width >= width * this.pixelRatio;
    context.drawImage(isSharp ? preview : image, this.offsetX(), this.offsetY(), width, height);
    const box = this.cropBox();
    context.beginPath();
    context.rect(0, 0, this.width(), this.height());
    context.rect(box.x, box.y, box.width, box.height);
    context.fillStyle = this.fillColor();
    context.fill('evenodd');
  }

  private load(file: File): Observable<Picture> {
    return from(this.decode(file)).pipe(
      catchError(() => {
        this.loadFailed.emit();
        return EMPTY;
      }),
    );
  }

  private async decode(file: File): Promise<Picture> {
    const image = await createImageBitmap(file);
    // Sharp up to twice the size at which the whole picture is seen.
    const resizeWidth = Math.ceil(image.width * this.getInitialScale(image) * 2 * this.pixelRatio);
    if (resizeWidth >= image.width) return { image, preview: image };
    return { image, preview: await createImageBitmap(image, { resizeWidth, resizeQuality: 'high' }) };
  }
}
