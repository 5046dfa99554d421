import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nPipe, UnsentTextsService } from '@app/core';
import { ModalRef } from '@app/ui';
import {
  ButtonCancelComponent,
  ButtonComponent,
  ModalPopUpContainerComponent,
  OrvelInputComponent,
} from '@app/ui/components';
import {
  DESCRIPTION_MAX_LENGTH,
  TITLE_MAX_LENGTH,
  WEIGHT_MAX,
  WEIGHT_MIN,
  titleAlreadyExistValidator,
} from '@app/widgets';
import { OrvelTextareaComponent } from '@app/widgets/components';
import { GoalItem } from '../goal.models';
import { FieldHelpComponent } from './field-help.component';

export interface GoalItemData {
  /** Also that of the edited item. */
  existingTitles: string[];
  weightingEnabled: boolean;
  /** None when a new one is to be written. */
  item?: GoalItem;
  /** What was typed before, and couldn't be sent. */
  typed?: GoalItem;
}

/** Asks for an objective or a task. The dialog closes with what has been typed. */
@Component({
  selector: 'orvel-goal-item-form',
  imports: [
    ButtonCancelComponent,
    ButtonComponent,
    FieldHelpComponent,
    I18nPipe,
    ModalPopUpContainerComponent,
    OrvelInputComponent,
    OrvelTextareaComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './goal-item-form.component.html',
  styleUrls: ['../../../../styles/captioned-fields.scss', './goal-item-form.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class GoalItemFormComponent {
  protected readonly ref = inject<ModalRef<GoalItemData, GoalItem>>(ModalRef);

  readonly kind = input.required<'objective' | 'task'>();

  protected readonly data = this.ref.data;
  private readonly texts = this.data.typed ?? this.data.item;
  protected readonly form = inject(NonNullableFormBuilder).group({
    title: [
      this.texts?.title ?? '',
      [
        Validators.required,
        Validators.maxLength(TITLE_MAX_LENGTH),
        titleAlreadyExistValidator(this.data.existingTitles, this.data.item?.title),
      ],
    ],
    description: [
      this.texts?.description ?? '',
      [Validators.required, Validators.maxLength(DESCRIPTION_MAX_LENGTH)],
    ],
    weight: [
      `${this.data.typed?.weight ?? (this.data.item?.weight || '')}`,
      this.data.weightingEnabled
        ? [Validators.required, Validators.min(WEIGHT_MIN), Validators.max(WEIGHT_MAX)]
        : [],
    ],
  });
  private readonly change = toSignal(this.form.valueChanges);
  protected readonly isInvalid = computed(() => (this.change(), this.form.invalid));
  protected readonly isTitleTaken = computed(
    () => (this.change(), this.form.controls.title.hasError('titleAlreadyExist')),
  );

  constructor() {
    inject(UnsentTextsService).watch(() => this.form.dirty || !!this.data.typed);
  }

  protected create(): void {
    if (this.form.invalid) return;
    const { weight, ...texts } = this.form.getRawValue();
    this.ref.closeRef({ ...texts, weight: Number(weight) });
  }
}
