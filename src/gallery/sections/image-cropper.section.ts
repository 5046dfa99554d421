import { ChangeDetectionStrategy, Component, inject, resource, signal } from '@angular/core';
import { OrvelModalService } from '@app/ui';
import { ButtonComponent } from '@app/ui/components';
import { CroppedImageService } from '@app/widgets';
import { CropperEngineComponent, CropperModalComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-image-cropper',
  imports: [ButtonComponent, CropperEngineComponent, ExampleComponent],
  template: `
    <gallery-example name="Dialog">
      <label>
        Picture to crop
        <input
          #picker
          type="file"
          accept="image/*"
          (change)="cropImage(picker.files![0]); picker.value = ''"
        />
      </label>
      <orvel-button [disabled]="!sample.hasValue()" (click)="cropImage(sample.value()!)"
        >A sample</orvel-button
      >
      @if (cropped(); as cropped) {
        <img alt="The cropped picture" [src]="cropped" />
      }
    </gallery-example>
    <gallery-example name="Engine, zoomed by the wheel too">
      <orvel-cropper-engine
        #engine
        hint="Drag to reposition"
        [file]="sample.value()"
        [verticalCrop]="true"
        [wheelScrollDisabled]="false"
        [(scale)]="scale"
      />
      <orvel-button [style]="'secondary'" (click)="engine.zoomOut()">Smaller</orvel-button>
      <orvel-button [style]="'secondary'" (click)="engine.zoomIn()">Larger</orvel-button>
      <output aria-label="Scale">{{ scale() }}</output>
    </gallery-example>
  `,
  styles: `
    orvel-cropper-engine {
      width: 100%;
    }

    label {
      display: grid;
      gap: var(--orvel-space-8);
      min-width: 0;
    }

    input,
    img {
      max-width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ImageCropperSection {
  private readonly modal = inject(OrvelModalService);
  private readonly croppedImages = inject(CroppedImageService);

  protected readonly scale = signal(1);
  protected readonly cropped = signal('');
  protected readonly sample = resource({
    loader: async () => {
      const reply = await fetch('assets/images/login/background-desktop.jpg');
      return new File([await reply.blob()], 'restaurant.jpg', { type: 'image/jpeg' });
    },
  });

  protected cropImage(file: File): void {
    this.modal
      .open<HTMLCanvasElement>(CropperModalComponent, file)
      .afterClosed$.subscribe(async ({ data }) => {
        const cropped = data && (await this.croppedImages.toFile(data, file.name));
        this.cropped.set(cropped ? URL.createObjectURL(cropped) : '');
      });
  }
}
