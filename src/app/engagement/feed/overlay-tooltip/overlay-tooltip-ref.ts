import { OverlayRef } from '@angular/cdk/overlay';
import { Subject } from 'rxjs';

/** The handle of one open box, for what is shown in it. */
export class OverlayTooltipRef {
  private readonly closed = new Subject<string>();
  /** Emits the reason once, when the content has closed its box. */
  readonly afterClosed$ = this.closed.asObservable();

  constructor(readonly overlay: OverlayRef) {}

  closeTooltipRef(reason = 'close'): void {
    this.overlay.dispose();
    this.closed.next(reason);
    this.closed.complete();
  }
}
