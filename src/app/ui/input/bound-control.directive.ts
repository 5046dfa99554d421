import { AfterContentChecked, Directive, computed, inject, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { AbstractControl, ControlValueAccessor, NgControl, Validators } from '@angular/forms';
import { EMPTY, startWith, switchMap } from 'rxjs';
import { I18nService } from '@app/core';

const ERROR_TEXTS: Record<string, string> = {
  required: 'validators.required',
  minlength: 'validators.min-length',
  maxlength: 'validators.max-length',
  min: 'validators.min-value',
  max: 'validators.max-value',
  htmlTags: 'validators.prohibited-html-tags',
};

export interface FieldError {
  kind: string;
  text: string;
}

/** Ties a field to the form control on its own element, if there is one, and tells which errors to show. */
@Directive()
export class BoundControlDirective implements AfterContentChecked {
  private readonly i18n = inject(I18nService);
  private readonly binding = inject(NgControl, { self: true, optional: true });
  private readonly control = signal<AbstractControl | null>(null);
  private readonly lastEvent = toSignal(
    toObservable(this.control).pipe(
      // The first one stands for all that happened before this listened.
      switchMap((control) => control?.events.pipe(startWith(null)) ?? EMPTY),
    ),
    { equal: () => false },
  );

  /** The control's errors, once the user has changed or left the field. */
  readonly errors = computed(() => {
    this.lastEvent();
    const control = this.control();
    return control?.invalid && (control.dirty || control.touched) ? control.errors : null;
  });

  /** A text for each error; those of other kinds are explained by the screen that owns the form. */
  readonly errorTexts = computed<FieldError[]>(() =>
    Object.entries(this.errors() ?? {})
      .filter(([kind]) => kind in ERROR_TEXTS)
      .map(([kind, error]) => {
        const limit = error.requiredLength ?? error.min ?? error.max;
        return { kind, text: this.i18n.translate(ERROR_TEXTS[kind], { limit }) };
      }),
  );

  readonly isRequired = computed(() => {
    this.lastEvent();
    return !!this.control()?.hasValidator(Validators.required);
  });

  connect(field: ControlValueAccessor): void {
    if (this.binding) this.binding.valueAccessor = field;
  }

  // The form finds its control only after the field is made, and may exchange it later.
  ngAfterContentChecked(): void {
    this.control.set(this.binding?.control ?? null);
  }
}
