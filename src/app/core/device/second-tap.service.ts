import { DOCUMENT, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { fromEvent } from 'rxjs';

const MOMENT_MS = 350;
const SPOT_PX = 24; // a finger never hits the same point twice; the next control is further away

/**
 * Whoever taps twice, by habit or because the phone is slow, means what was there at first. So for a moment a second
 * tap on the same spot counts only if it meets the same control, and that still does the same.
 */
@Injectable({ providedIn: 'root' })
export class SecondTapService {
  private press?: MouseEvent;
  /** Labels pass on a click that has no press of its own. */
  private awaitsClick = false;
  private isSecond = false;
  /** What the first tap was for; null when once is enough. */
  private control: Element | null = null;
  private name = '';

  constructor() {
    const document = inject(DOCUMENT);
    const listenTo = (type: string) =>
      fromEvent<MouseEvent>(document, type, { capture: true }).pipe(takeUntilDestroyed());
    listenTo('pointerup').subscribe((press) => this.notePress(press));
    listenTo('click').subscribe((click) => {
      const isTap = this.awaitsClick && click.detail > 0; // keys, screen readers and scripts have 0
      if (isTap) this.judge(click);
      this.awaitsClick = false;
    });
    listenTo('dblclick').subscribe((event) => this.judge(event));
  }

  /** For what should happen once although its control stays as it is. */
  ignore(): void {
    this.control = null;
  }

  /** On a disabled control too: whoever waits for it taps again and again. */
  private notePress(press: MouseEvent): void {
    this.isSecond = isClose(press, this.press);
    this.press = press;
    this.awaitsClick = true;
    if (this.isSecond) return;
    this.control = findControl(press);
    this.name = nameOf(this.control);
  }

  private judge(event: MouseEvent): void {
    const control = findControl(event);
    if (this.isSecond && (control !== this.control || nameOf(control) !== this.name)) {
      event.preventDefault();
      event.stopPropagation();
    } else if (control.matches('[target=_blank], [download]')) this.ignore();
  }
}

function isClose(event: MouseEvent, earlier?: MouseEvent): boolean {
  if (!earlier || event.timeStamp - earlier.timeStamp >= MOMENT_MS) return false;
  return Math.hypot(event.clientX - earlier.clientX, event.clientY - earlier.clientY) < SPOT_PX;
}

function findControl({ target }: Event): Element {
  const element = target as Element;
  return element.closest('a, button, label, summary') ?? element;
}

/** A switch stays the same one, whatever its label and count say now. */
function nameOf(control: Element): string {
  if (control.matches('[aria-pressed], [aria-expanded]')) return '';
  return `${control.ariaLabel} ${control.textContent}`;
}
