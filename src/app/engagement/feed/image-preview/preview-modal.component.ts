import { Location } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  ViewEncapsulation,
  inject,
  viewChild,
} from '@angular/core';
import { I18nPipe } from '@app/core';
import { ModalRef } from '@app/ui';
import { OrvelIconComponent } from '@app/ui/components';
import Panzoom, { PanzoomObject } from '@panzoom/panzoom';

const DOUBLE_TAP_SCALE = 2;

/** A picture over the whole window, to zoom into and to move. */
@Component({
  selector: 'orvel-preview-modal',
  imports: [I18nPipe, OrvelIconComponent],
  template: `
    <h2 class="visually-hidden">{{ 'image-alt.preview-image' | i18n }}</h2>
    @if (imageUrl) {
      <div #area class="area" (dblclick)="toggleZoom($event)" (wheel)="zoom?.zoomWithWheel($event)">
        <img #picture [alt]="'image-alt.preview-image' | i18n" [src]="imageUrl" (load)="startZoom(area)" />
      </div>
      <button type="button" [attr.aria-label]="'common.close' | i18n" (click)="closeDialog()">
        <orvel-icon icon="close" type="filled" />
      </button>
    }
  `,
  styleUrl: './preview-modal.component.scss',
  encapsulation: ViewEncapsulation.None, // the dialog around it fills the window too
  host: { '(document:keydown.escape)': 'closeDialog()', '(window:resize)': 'limitZoom()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PreviewModalComponent {
  private readonly location = inject(Location);
  private readonly ref = inject<ModalRef<{ imageUrl: string }>>(ModalRef);
  private readonly picture = viewChild<ElementRef<HTMLImageElement>>('picture');

  protected readonly imageUrl = this.ref.data.imageUrl;
  protected zoom?: PanzoomObject;

  constructor() {
    const destroyRef = inject(DestroyRef);
    // With an entry of its own in the history, going back leads from the picture to its page.
    this.location.go(this.location.path(true), '', this.location.getState());
    destroyRef.onDestroy(this.location.onUrlChange(() => this.ref.closeRef()));
    destroyRef.onDestroy(() => this.zoom?.destroy());
  }

  protected startZoom(area: HTMLElement): void {
    this.zoom = Panzoom(area, { contain: 'outside', cursor: 'default', minScale: 1 });
    this.limitZoom();
  }

  /** To the size that the picture has by itself. */
  protected limitZoom(): void {
    const { naturalWidth = 1, offsetWidth = 1 } = this.picture()?.nativeElement ?? {};
    this.zoom?.setOptions({ maxScale: naturalWidth / offsetWidth });
  }

  protected toggleZoom({ clientX, clientY }: MouseEvent): void {
    if (!this.zoom) return;
    if (this.zoom.getScale() > 1) {
      this.zoom.reset();
      return;
    }
    const fromCentre = (position: number, length: number) => (position - length / 2) * DOUBLE_TAP_SCALE;
    const focal = { x: fromCentre(clientX, innerWidth), y: fromCentre(clientY, innerHeight) };
    this.zoom.setOptions({ maxScale: DOUBLE_TAP_SCALE }); // small pictures too
    this.zoom.zoom(DOUBLE_TAP_SCALE, { animate: true, focal });
    this.limitZoom();
  }

  protected closeDialog(): void {
    this.ref.closeRef();
    this.location.back();
  }
}
