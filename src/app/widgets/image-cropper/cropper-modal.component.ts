import { ChangeDetectionStrategy, Component, computed, inject, signal, viewChild } from '@angular/core';
import { I18nPipe, NotificationService } from '@app/core';
import { ModalRef } from '@app/ui';
import { ButtonComponent, OrvelIconButtonComponent, OrvelIconComponent } from '@app/ui/components';
import { CropperEngineComponent } from './cropper-engine.component';

/** Their names for screen readers are numbers, which need no translation. */
const FRAMES = [
  { icon: 'horizontal', proportions: '11:6', isVertical: false },
  { icon: 'vertical', proportions: '2:3', isVertical: true },
];

/** Lets the user frame a picture: opened with its file, it closes with a canvas that holds the part in the frame. */
@Component({
  selector: 'orvel-cropper-modal',
  imports: [ButtonComponent, CropperEngineComponent, I18nPipe, OrvelIconButtonComponent, OrvelIconComponent],
  templateUrl: './cropper-modal.component.html',
  styleUrl: './cropper-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CropperModalComponent {
  private readonly modalRef = inject<ModalRef<File, HTMLCanvasElement>>(ModalRef);
  private readonly notifications = inject(NotificationService);
  private readonly engine = viewChild.required(CropperEngineComponent);

  protected readonly frames = FRAMES;
  protected readonly file = this.modalRef.data;
  protected readonly verticalCrop = signal(false);
  protected readonly scale = signal(1);
  /** 0 until the picture is there. */
  protected readonly initialScale = signal(0);
  protected readonly minScale = 0.01;
  protected readonly maxScale = computed(() => 2 * this.initialScale());
  protected readonly step = computed(() => this.initialScale() / 1000 || 0.005);
  /** The filled share of the slider's track, in percent. */
  protected readonly bgSize = computed(() => {
    if (!this.initialScale()) return 0;
    return Math.round(1000 * (this.scale() / this.maxScale() - this.step())) / 10;
  });
  protected readonly isChanged = computed(() => this.engine().changed());

  protected saveScale(scale: number): void {
    this.initialScale.update((initialScale) => initialScale || scale);
    this.scale.set(scale);
  }

  protected toggleFrame(isVertical: boolean): void {
    this.verticalCrop.set(isVertical);
  }

  protected reset(): void {
    this.verticalCrop.set(false);
    this.engine().reset();
  }

  protected confirm(): void {
    this.engine().crop();
  }

  protected showImage(croppedImage: HTMLCanvasElement): void {
    this.modalRef.closeRef(croppedImage);
  }

  protected refuseFile(): void {
    this.notifications.showToast('error', 'file-upload.error.invalid-type');
    this.closeModal();
  }

  protected closeModal(): void {
    this.modalRef.closeRef();
  }
}
