import { CdkTrapFocus } from '@angular/cdk/a11y';
import { CdkConnectedOverlay, ConnectedPosition } from '@angular/cdk/overlay';
import { formatDate } from '@angular/common';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { ControlValueAccessor } from '@angular/forms';
import { I18nPipe, I18nService, isValidDate, onStepBack } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';
import { BoundControlDirective } from '../input/bound-control.directive';
import { FieldErrorsComponent } from '../input/field-errors.component';
import { CalendarComponent } from './calendar.component';

const DATE_PATTERNS: Record<string, string> = { en: 'yyyy/MM/dd', es: 'dd/MM/yyyy' };
const ON_FIELD: ConnectedPosition = { originX: 'start', originY: 'top', overlayX: 'start', overlayY: 'top' };

let inputCount = 0;

/** A date field; a calendar over it fills it. A visible label finds it by `id`; otherwise the placeholder is its name. */
@Component({
  selector: 'orvel-calendar-input',
  imports: [
    CalendarComponent,
    CdkConnectedOverlay,
    CdkTrapFocus,
    FieldErrorsComponent,
    I18nPipe,
    OrvelIconComponent,
  ],
  hostDirectives: [BoundControlDirective],
  templateUrl: './calendar-input.component.html',
  styleUrl: './calendar-input.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.id]': 'null' },
})
export class CalendarInputComponent implements ControlValueAccessor {
  readonly id = input(`orvel-calendar-input-${inputCount++}`);
  readonly placeholder = input('');
  readonly value = input<Date | null>();
  readonly min = input<Date | null>();
  readonly max = input<Date | null>();
  readonly isBordered = input(true);
  readonly showError = input(false);

  protected readonly control = inject(BoundControlDirective);
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly language = inject(I18nService).getCurrentCulture();
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  protected readonly date = linkedSignal(this.value);
  protected readonly text = computed(() => {
    const date = this.date();
    return isValidDate(date) ? formatDate(date, DATE_PATTERNS[this.language] ?? 'mediumDate', 'en') : '';
  });
  protected readonly hasError = computed(() => this.showError() || !!this.control.errors());
  protected readonly disabled = signal(false);
  protected readonly isOpen = signal(false);
  protected readonly positions = [ON_FIELD];
  private reportChange: (date: Date | null) => void = () => undefined;
  private reportTouch: () => void = () => undefined;

  constructor() {
    this.control.connect(this);
    onStepBack(() => this.isOpen.set(false), this.isOpen);
  }

  markAsTouched(): void {
    this.reportTouch();
  }

  protected closeOnEscape(event: KeyboardEvent): void {
    if (event.key !== 'Escape') return;
    event.preventDefault(); // what lies below stays open
    this.isOpen.set(false);
    this.changeDetector.detectChanges(); // the next key must not pick a day any more
  }

  protected pick(day: Date): void {
    this.date.set(day);
    this.isOpen.set(false);
    this.reportChange(day);
  }

  protected clear(): void {
    this.date.set(null);
    this.field().nativeElement.focus(); // the button goes
    this.reportChange(null);
  }

  writeValue(value: Date | null): void {
    this.date.set(value);
  }
  registerOnChange(reportChange: (date: Date | null) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.disabled.set(isDisabled);
  }
}
