import { OverlayRef } from '@angular/cdk/overlay';
import { TemplateRef, Type } from '@angular/core';
import { Observable, Subject, filter, takeUntil } from 'rxjs';

/** A text with markup, a template, or a component, which may still be on its way: `import(…).then(…)`. */
export type ModalContent =
  string | TemplateRef<{ close: (data?: unknown) => void }> | Type<unknown> | Promise<Type<unknown>>;

export interface ModalCloseEvent<Result = unknown> {
  type: 'close' | 'backdropClick';
  /** What the content closed with; null when the user has left without an answer. */
  data: Result | null | undefined;
}

/** The handle of one open dialog, for its content and for whoever opened it. */
export class ModalRef<Data = unknown, Result = unknown> {
  private readonly closed = new Subject<ModalCloseEvent>();
  /** Emits once, when the dialog has left the page. */
  readonly afterClosed$ = this.closed as Observable<ModalCloseEvent<Result>>;

  constructor(
    readonly overlay: OverlayRef,
    readonly content: ModalContent,
    readonly data: Data,
    readonly backdropClose: boolean,
    private readonly canLeave: () => Observable<boolean>,
  ) {
    if (backdropClose) overlay.backdropClick().subscribe(() => this.leave('backdropClick'));
  }

  /** For the user's ways out: asks first when something typed would be lost. */
  leave(type: ModalCloseEvent['type'] = 'close'): void {
    this.canLeave()
      .pipe(filter(Boolean), takeUntil(this.closed))
      .subscribe(() => this.close(type, null));
  }

  closeRef(data?: Result): void {
    this.close('close', data);
  }

  close(type: ModalCloseEvent['type'], data: Result | null | undefined): void {
    this.overlay.dispose();
    this.closed.next({ type, data });
    this.closed.complete();
  }
}
