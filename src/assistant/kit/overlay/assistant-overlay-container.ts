import { OverlayContainer } from '@angular/cdk/overlay';
import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Where dialogs and toasts open: in the panel that lives, so that they share its styles. */
@Injectable({ providedIn: 'root' })
export class AssistantOverlayContainer extends OverlayContainer {
  readonly currentContainerDestroyed$ = new Subject<void>();
  /** A panel closes, and all that is open in its container with it. */
  readonly closing$ = new Subject<HTMLElement>();

  updateCurrentContainer(element: HTMLElement): void {
    this._containerElement = element;
  }

  /** Also while the application ends, when the container can no longer be asked for. */
  isCurrentContainer(element: HTMLElement): boolean {
    return this._containerElement === element;
  }
}
