import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { toPlainText } from '@app/core';
import { Bookmark } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';
import { DocumentLibraryService } from '../frame/document-library.service';

/** A notice as a card, on the library's own pages. It fills the frame of a tile, which has the focus. */
@Component({
  selector: 'orvel-tile-library',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileLibraryComponent extends MasterTileComponent {
  private readonly libraryService = inject(DocumentLibraryService);
  private readonly sanitizer = inject(DomSanitizer);

  override readonly tileIcon = 'book';
  override readonly customTranslationKey = 'label.noticeboard';
  override readonly bookmark = new Bookmark(this.tile, () => 'noticeboard');
  override readonly description = computed(() => toPlainText(this.tile().description ?? '', this.sanitizer));

  override async goToDetails(): Promise<void> {
    this.libraryService.navigateToNoticeboard(this.tile());
  }
}
