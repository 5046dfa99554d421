import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  input,
  linkedSignal,
  model,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import { BadgeComponent } from '../badges/badge.component';
import { BadgeType } from '../badges/badge-type';
import { PillComponent } from '../badges/pill.component';
import { OrvelIconComponent } from '../icons/orvel-icon.component';

/** A section that folds open and shut. Its screen opens and closes it too, to keep only one open for example. */
@Component({
  selector: 'orvel-accordion',
  imports: [BadgeComponent, OrvelIconComponent, PillComponent],
  templateUrl: './accordion.component.html',
  styleUrl: './accordion.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
})
export class AccordionComponent {
  readonly title = input<string>();
  // eslint-disable-next-line @angular-eslint/no-input-rename -- outside it says how to start, inside how it is
  readonly isOpenAtFirst = input(false, { alias: 'isOpen' });
  readonly hasError = model(false);
  readonly topBorder = input(false);
  readonly status = input(BadgeType.None);
  readonly hideStatusTextOnMobile = input(false);
  readonly elementsCount = input<number | null>();
  readonly accordionOpened = output();

  readonly isOpen = linkedSignal(() => untracked(this.isOpenAtFirst));
  readonly detailsElement = viewChild.required<ElementRef<HTMLDetailsElement>>('details');

  protected readonly errorStatus = BadgeType.Error;

  open(): void {
    this.fold(true);
    this.accordionOpened.emit();
  }

  close(): void {
    this.fold(false);
  }

  protected toggle(event: Event): void {
    event.preventDefault(); // the browser would do the same, but tell nobody until later
    if (this.isOpen()) this.close();
    else this.open();
  }

  /** A search in the page opens the section that holds the words. */
  protected followBrowser(): void {
    if (this.detailsElement().nativeElement.open && !this.isOpen()) this.open();
  }

  private fold(isOpen: boolean): void {
    this.isOpen.set(isOpen);
    this.detailsElement().nativeElement.open = isOpen; // at once, or a late toggle event would undo it
  }
}
