import { JsonPipe } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  inject,
  signal,
} from '@angular/core';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nPipe, startOfDay } from '@app/core';
import {
  ButtonComponent,
  CalendarInputComponent,
  CustomSelectComponent,
  CustomSelectOptionComponent,
  OrvelInputComponent,
} from '@app/ui/components';
import {
  DESCRIPTION_MAX_LENGTH,
  TITLE_MAX_LENGTH,
  emptySelectionValidator,
  maxSelectionValidator,
  titleAlreadyExistValidator,
} from '@app/widgets';
import {
  CheckboxComponent,
  MultiselectUserComponent,
  OrvelTextareaComponent,
  RadioButtonComponent,
  RangeComponent,
  SystemMessageComponent,
  TagComponent,
} from '@app/widgets/components';
import { COLLEAGUES, findColleagues } from '../colleagues';
import { ExampleComponent } from '../example.component';

/** Every control in one form, each with its rules. */
@Component({
  selector: 'gallery-form',
  imports: [
    ButtonComponent,
    CalendarInputComponent,
    CheckboxComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    ExampleComponent,
    I18nPipe,
    JsonPipe,
    MultiselectUserComponent,
    OrvelInputComponent,
    OrvelTextareaComponent,
    RadioButtonComponent,
    RangeComponent,
    ReactiveFormsModule,
    SystemMessageComponent,
    TagComponent,
  ],
  templateUrl: './form.section.html',
  styleUrl: './form.section.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class FormSection {
  protected readonly colleagues = COLLEAGUES;
  protected readonly today = startOfDay(new Date());
  protected readonly found = signal(COLLEAGUES.slice(0, 0));
  protected readonly places = ['Kitchen', 'Restaurant', 'Terrace'].map((label, key) => ({ key, label }));
  protected readonly drinks = ['Wine', 'Coffee', 'Tea'];
  protected readonly hosts = ['Chef', 'Sommelier'];
  protected readonly allergens = ['Gluten', 'Milk', 'Nuts', 'Celery'];

  private readonly builder = inject(NonNullableFormBuilder);
  protected readonly tasting = this.builder.group({
    title: [
      '',
      [
        Validators.required,
        Validators.maxLength(TITLE_MAX_LENGTH),
        titleAlreadyExistValidator(['Wine service']),
      ],
    ],
    date: [null as Date | null, Validators.required],
    guests: [[] as string[], Validators.required],
    place: ['', Validators.required],
    drinks: this.builder.array(
      this.drinks.map(() => false),
      [emptySelectionValidator(), maxSelectionValidator(2)],
    ),
    allergens: this.builder.array(this.allergens.map(() => false)),
    duration: 45,
    host: ['', Validators.required],
    description: ['', [Validators.required, Validators.maxLength(DESCRIPTION_MAX_LENGTH)]],
    isAgreed: [false, Validators.requiredTrue],
  });
  protected readonly planned = signal<unknown>(null);
  private readonly injector = inject(Injector);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected find(text: string): void {
    this.found.set(findColleagues(text));
  }

  protected drinksError(): string | undefined {
    const { drinks } = this.tasting.controls;
    if (drinks.pristine && drinks.untouched) return undefined;
    if (drinks.hasError('emptySelection')) return 'validators.required';
    return drinks.hasError('maxSelection') ? 'validators.max-selection' : undefined;
  }

  protected isAgreementMissing(): boolean {
    const { isAgreed } = this.tasting.controls;
    return isAgreed.invalid && (isAgreed.dirty || isAgreed.touched);
  }

  protected plan(): void {
    this.tasting.markAllAsTouched();
    this.planned.set(this.tasting.valid ? this.tasting.value : null);
    // Leads to the first thing to mend, once the fields have marked their errors.
    const firstError = ':is(input, textarea)[aria-invalid=true], [aria-invalid=true] input';
    afterNextRender(() => this.host.querySelector<HTMLElement>(firstError)?.focus(), {
      injector: this.injector,
    });
  }
}
