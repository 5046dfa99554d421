import { ChangeDetectionStrategy, Component, effect, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { I18nPipe, NotificationService, Sending, SettingsService } from '@app/core';
import { OrvelModalService } from '@app/ui';
import {
  ButtonComponent,
  CustomSelectComponent,
  CustomSelectOptionComponent,
  OrvelInputComponent,
  OrvelSpinnerComponent,
} from '@app/ui/components';
import { Loaded } from '@app/widgets';
import { CheckboxComponent, DragDropComponent, OrvelTextareaComponent } from '@app/widgets/components';
import { filter } from 'rxjs';
import { CompanySuggestionBoxModalComponent } from './company-suggestion-box-modal.component';
import { SuggestionCategory } from './suggestion.models';
import { SuggestionsService } from './suggestions.service';

/** A suggestion to the operator. The company page asks before a filled one is left. */
@Component({
  selector: 'orvel-company-suggestion-box',
  imports: [
    ButtonComponent,
    CheckboxComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    DragDropComponent,
    I18nPipe,
    OrvelInputComponent,
    OrvelSpinnerComponent,
    OrvelTextareaComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './company-suggestion-box.component.html',
  styleUrl: './company-suggestion-box.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompanySuggestionBoxComponent {
  private readonly modalService = inject(OrvelModalService);
  private readonly notificationService = inject(NotificationService);
  private readonly suggestionsService = inject(SuggestionsService);

  readonly suggestionsForm = inject(NonNullableFormBuilder).group({
    categoryId: [null as number | null, Validators.required],
    subcategoryId: [null as number | null, Validators.required],
    title: ['', [Validators.required, Validators.maxLength(50)]],
    confidential: false,
    content: ['', [Validators.required, Validators.maxLength(500)]],
    image: [[] as File[]],
  });

  protected readonly categories = new Loaded(() => this.suggestionsService.getCategories());
  protected readonly subCategoryOptions = signal<SuggestionCategory['subcategories']>([]);
  protected readonly suggestion = new Sending();
  /** Otherwise the operator has settled that for everybody. */
  protected readonly canHideName = !inject(SettingsService).isSettingEnabled('suggestionConfidential');
  protected readonly maxKBFileSize = 10000;
  protected readonly acceptedExtensions = 'png, jpg, jpeg';

  constructor() {
    this.suggestionsForm.controls.categoryId.valueChanges
      .pipe(filter(Boolean), takeUntilDestroyed())
      .subscribe((categoryId) => this.onCategorySelected(categoryId));
    effect(() => {
      if (this.categories.hasFailed()) this.notificationService.showToast('error', 'common.error');
    });
  }

  /** For whoever wants to choose one after all. */
  protected getMissingCategories(): void {
    if (this.categories.hasFailed()) this.categories.retry();
  }

  protected onCategorySelected(categoryId: number): void {
    const category = this.categories.value()?.find(({ id }) => id === categoryId);
    this.suggestionsForm.controls.subcategoryId.reset();
    this.subCategoryOptions.set(category?.subcategories ?? []);
  }

  protected onUploadedFileError(message: string): void {
    this.notificationService.showToast('error', message);
  }

  protected sendSuggestions(): void {
    if (this.suggestionsForm.invalid) return;
    const { subcategoryId, image, ...texts } = this.suggestionsForm.getRawValue();
    const suggestion = { ...texts, subcategoryId: subcategoryId!, image: image[0] };
    this.suggestion.send(this.suggestionsService.postSuggestion(suggestion), {
      unanswered: 'common.error.unanswered',
      onSuccess: () => {
        this.suggestionsForm.reset();
        this.modalService.open(CompanySuggestionBoxModalComponent);
      },
    });
  }
}
