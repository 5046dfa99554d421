import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { debounce, timer } from 'rxjs';
import { OrvelSpinnerComponent } from './orvel-spinner.component';

const QUICK_MS = 300;

/** Lies over the page while a panel that the user has opened is on its way. */
@Component({
  selector: 'orvel-page-wait',
  imports: [OrvelSpinnerComponent],
  template: '<orvel-spinner />',
  styles: `
    :host {
      position: fixed;
      inset: auto 0 50%;
      z-index: var(--orvel-z-drawer);
      width: fit-content;
      margin: auto;
      padding: var(--orvel-space-16);
      border-radius: var(--orvel-radius-round);
      background: var(--orvel-surface-color);
      box-shadow: var(--orvel-shadow-2);
    }
  `,
  host: { role: 'status', '[hidden]': '!isLate()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PageWaitComponent {
  readonly isNeeded = input(true);

  /** A quick answer needs no sign. And what moves, seen or not, would hold up the frame that answers the tap. */
  protected readonly isLate = toSignal(
    toObservable(this.isNeeded).pipe(debounce((isNeeded) => timer(isNeeded ? QUICK_MS : 0))),
  );
}
