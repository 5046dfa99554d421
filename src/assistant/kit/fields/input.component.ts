import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  input,
  output,
  viewChild,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../icon/icon.component';
import { FormField } from './form-field';
import {
  ButtonSideBarConfigCollection,
  InfoButtonConfig,
  InputInfoButtonTypes,
  InputTypes,
} from './input-types';

/** A field of one line, with buttons to clear it, to copy or explain its text and to add it to a list. */
@Component({
  selector: 'qzv-ai-rep-input',
  imports: [IconComponent, ReactiveFormsModule, TranslatePipe],
  templateUrl: './input.component.html',
  styleUrls: ['./form-field.scss', './input.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.id]': 'null' },
})
export class InputComponent extends FormField {
  readonly inputType = input<`${InputTypes}`>(InputTypes.TEXT);
  readonly clearButton = input(false);
  readonly infoButton = input<`${InputInfoButtonTypes}`>();
  /** For an info button of the type "custom". */
  readonly infoButtonConfig = input<InfoButtonConfig>();
  readonly addButton = input(false);
  readonly onGrayBg = input(false);

  readonly addButtonClicked = output<string>();
  readonly infoButtonClicked = output<string>();
  /** What the user types, not what code sets. */
  readonly valueChanged = output<string>();
  readonly inputInitiated = output();

  private readonly inputEl = viewChild.required<ElementRef<HTMLInputElement>>('field');
  protected readonly isSearch = computed(() => this.inputType() === InputTypes.SEARCH);
  protected readonly showClearButton = computed(
    () => (this.clearButton() || this.isSearch()) && !this.isDisabled() && !!this.text(),
  );
  /** There is nothing to add or to explain. */
  protected readonly isIdle = computed(() => !this.text() || this.isDisabled());
  protected readonly infoConfig = computed(() => {
    const type = this.infoButton();
    const own = type === InputInfoButtonTypes.CUSTOM && this.infoButtonConfig();
    return type && (own || ButtonSideBarConfigCollection[type]);
  });

  onEditButton(): void {
    this.inputEl().nativeElement.focus();
  }

  protected onClickClearButton(): void {
    this.clear();
    this.onEditButton(); // the pressed button goes
  }

  protected onClickAddButton(): void {
    if (this.isIdle()) return;
    this.addButtonClicked.emit(this.text());
    this.formControl().setValue('');
    this.formControl().markAsPristine();
  }

  protected onClickInfoButton(): void {
    if (this.infoButton() === InputInfoButtonTypes.CLIP_BOARD) this.copyContent();
    this.infoButtonClicked.emit(this.text());
  }

  private copyContent(): void {
    this.onEditButton();
    // Missing on insecure pages, and some browsers refuse it: the text is there to be copied by hand.
    navigator.clipboard?.writeText(this.text()).catch(() => undefined);
  }
}
