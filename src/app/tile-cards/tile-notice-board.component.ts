/*
 * Shows a notice in the shared tile layout, with its description reduced to plain text, and opens
 * it by id and slug below the list's link.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { toPlainText } from '@app/core';
import { Bookmark } from '@app/learning';
import { MasterTileComponent, MasterTileLayoutComponent, masterTileTemplate } from '@app/tiles/components';

/** A notice in a list of learning. It opens below that list. */
@Component({
  selector: 'orvel-tile-notice-board',
  imports: [MasterTileLayoutComponent],
  template: masterTileTemplate,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileNoticeBoardComponent extends MasterTileComponent {
  private readonly sanitizer = inject(DomSanitizer);

  override readonly tileIcon = 'book';
  override readonly customTranslationKey = 'label.noticeboard';
  override readonly bookmark = new Bookmark(this.tile, () => 'noticeboard');
  /**
   * Computed again when the tile changes. A missing description is turned into an empty text
   * first, so toPlainText gets a string in either case.
   */
  override readonly description = computed(() => toPlainText(this.tile().description ?? '', this.sanitizer));

  /**
   * Makes the type icon the same book as the tile icon, in place of what the base class would
   * give.
   */
  override get tileTypeIcon(): string {
    return this.tileIcon;
  }

  override async goToDetails(): Promise<void> {
    // Without a link there is no list to open the notice below, so a tap does nothing.
    const list = this.navigationOption()?.link;
    const { id, slugTitle } = this.tile();
    // Without a title the address would lead back to the list.
    if (list) await this.router.navigateByUrl(`${list}/noticeboards/${id}/${slugTitle || '-'}`);
  }
}
