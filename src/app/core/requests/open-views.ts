import { effect } from '@angular/core';

/** What is on the screen, by what it is about. It may have been closed since something was sent, and opened again. */
export class OpenViews<Key, View> {
  private readonly views = new Map<Key, View>();

  get(key: Key): View | undefined {
    return this.views.get(key);
  }

  /** For as long as the caller is there, which may come to be about something else. */
  follow(readKey: () => Key, view: View): void {
    effect((onCleanup) => {
      const key = readKey();
      this.views.set(key, view);
      onCleanup(() => {
        if (this.get(key) === view) this.views.delete(key);
      });
    });
  }
}
