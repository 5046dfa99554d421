import { Signal } from '@angular/core';

/** Tells whether the user has saved an item for later, and changes it. */
export interface TileBookmark {
  readonly isMarked: Signal<boolean>;
  readonly isChanging: Signal<boolean>;
  toggle(): void;
}
