import { Directive, computed, effect, input, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { switchMap } from 'rxjs';

const DEFAULT_CONTROL_NAME = 'default';

/** What the kit's fields share: they edit one control of the caller's form, or of a form of their own. */
@Directive()
export abstract class FormField {
  readonly form = input<FormGroup>();
  readonly controlNameInForm = input(DEFAULT_CONTROL_NAME);
  /** What a form of its own starts with. */
  readonly value = input<string>();
  readonly id = input<string>();
  readonly name = input<string>();
  readonly placeholder = input('');
  /** Only turns the control off: its owner turns it on again. */
  readonly disabled = input(false);

  // Callers may set these. There is no mode for editing commands.
  readonly editCommandEnabled = input<boolean>();
  readonly showEditCommandAcceptButton = input<boolean>();

  private readonly ownForm = computed<FormGroup>(
    () => new FormGroup({ [DEFAULT_CONTROL_NAME]: new FormControl(untracked(this.value) ?? '') }),
  );
  protected readonly formControl = computed(
    () => (this.form() ?? this.ownForm()).get(this.controlNameInForm()) as FormControl<string | null>,
  );
  private readonly changes = toSignal(toObservable(this.formControl).pipe(switchMap(({ events }) => events)));
  /** The control after its latest change. Signals don't notice it by themselves. */
  private readonly control = computed(() => {
    this.changes();
    const { value, disabled, invalid, dirty } = this.formControl();
    return { value, disabled, isFaulty: invalid && dirty };
  });
  protected readonly text = computed(() => this.control().value ?? '');
  protected readonly isDisabled = computed(() => this.control().disabled);
  protected readonly isFaulty = computed(() => this.control().isFaulty);
  /** With an identifier, a label of the caller's names the field. */
  protected readonly ownName = computed(() => (this.id() ? null : this.placeholder() || null));

  constructor() {
    effect(() => {
      if (this.disabled()) this.formControl().disable();
    });
  }

  protected clear(): void {
    const control = this.formControl();
    control.setValue('');
    control.markAsDirty();
    control.updateValueAndValidity({ onlySelf: true });
  }
}
