import { OverlayRef } from '@angular/cdk/overlay';
import { Subject } from 'rxjs';

export interface ContextMenuOption {
  /** The caller's own name of the action. */
  key: string;
  /** A translation key or a finished text. */
  label: string;
  icon?: string;
  color?: string;
  disabled?: boolean;
}

export interface ContextMenuCloseEvent {
  type: 'close' | 'backdropClick';
  /** Null when the user chose nothing. */
  option: ContextMenuOption | null;
}

/** The handle of one open menu. */
export class ContextMenuRef {
  private readonly closed = new Subject<ContextMenuCloseEvent>();
  /** Emits once, when the menu has left the page. */
  readonly afterClosed$ = this.closed.asObservable();

  constructor(
    private readonly overlay: OverlayRef,
    readonly data: ContextMenuOption[],
  ) {}

  closeRef(option: ContextMenuOption): void {
    this.close('close', option);
  }

  close(type: ContextMenuCloseEvent['type'], option: ContextMenuOption | null): void {
    this.overlay.dispose();
    this.closed.next({ type, option });
    this.closed.complete();
  }
}
