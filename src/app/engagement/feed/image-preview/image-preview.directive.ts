import { Directive, ElementRef, afterNextRender, inject } from '@angular/core';
import { I18nService } from '@app/core';
import { OrvelModalService } from '@app/ui';

/** Opens a picture, or any picture within its element, over the whole window. */
@Directive({
  selector: '[orvelImagePreview]',
  host: {
    '(click)': 'openPicture($event)',
    '(keydown.enter)': 'openPicture($event)',
    '(keydown.space)': 'openPicture($event)',
  },
})
export class ImagePreviewDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly i18n = inject(I18nService);
  private readonly modalService = inject(OrvelModalService);

  constructor() {
    afterNextRender({ write: () => this.initializeImagePreviews() });
  }

  /** Pictures in a text are no buttons by themselves, and many have no name. */
  private initializeImagePreviews(): void {
    for (const picture of [this.host, ...this.host.querySelectorAll('img')]) {
      if (!(picture instanceof HTMLImageElement) || picture.closest('button')) continue;
      picture.role = 'button';
      picture.tabIndex = 0;
      picture.alt ||= this.i18n.translate('image-alt.preview-image');
    }
  }

  protected openPicture(event: Event): void {
    const { target } = event;
    // The keyboard presses the button round a picture.
    const picture = target instanceof HTMLButtonElement ? target.querySelector('img') : target;
    if (!(picture instanceof HTMLImageElement)) return;
    if (event.type !== 'click') event.preventDefault(); // or the page scrolls, and a button opens it once more
    this.openPreviewModal(picture.src);
  }

  private openPreviewModal(imageUrl: string): void {
    const content = import('./preview-modal.component').then((file) => file.PreviewModalComponent);
    this.modalService.open(content, { imageUrl }).overlay.addPanelClass('preview-modal');
  }
}
