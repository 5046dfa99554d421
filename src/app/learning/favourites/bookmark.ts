import { Signal, computed, inject } from '@angular/core';
import { Tile, TileBookmark } from '@app/tiles';
import { BookmarkService } from './bookmark.service';

/** The bookmark of an item on one of the cards and pages that show it. All of them turn together. */
export class Bookmark implements TileBookmark {
  private readonly bookmarkService = inject(BookmarkService);

  readonly isMarked = computed(
    () =>
      this.bookmarkService.findChange(this.getResourceType(), this.tile().id) ?? !!this.tile().isFavourite,
  );
  readonly isChanging = computed(() =>
    this.bookmarkService.isChanging(this.getResourceType(), this.tile().id),
  );

  /** The type is the service's: cards may know the item by another. */
  constructor(
    private readonly tile: Signal<Pick<Tile, 'id' | 'isFavourite'>>,
    private readonly getResourceType: () => string,
  ) {}

  toggle(): void {
    this.bookmarkService.change(this.getResourceType(), this.tile().id, !this.isMarked());
  }
}
