import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { ControlValueAccessor } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { BoundControlDirective, FieldErrorsComponent, MentionsDirective } from '@app/ui/components';

let textareaCount = 0;

/** A text field of several lines. Without a label of its own, a visible one finds it by `name`. */
@Component({
  selector: 'orvel-textarea',
  imports: [FieldErrorsComponent, I18nPipe],
  hostDirectives: [
    BoundControlDirective,
    {
      directive: MentionsDirective,
      inputs: ['mentionConfig', 'mentionListTemplate'],
      outputs: ['mentionSearchTerm', 'mentionClosed', 'mentionItemSelected'],
    },
  ],
  templateUrl: './orvel-textarea.component.html',
  styleUrl: './orvel-textarea.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.title]': 'null' },
})
export class OrvelTextareaComponent implements ControlValueAccessor {
  readonly label = input('');
  readonly placeholder = input('');
  readonly name = input(`orvel-textarea-${textareaCount++}`);
  readonly title = input('');
  readonly isDisabled = model(false);
  readonly isBordered = input(false);
  readonly onBlurEvent = output();

  protected readonly control = inject(BoundControlDirective);
  /** Forbidden markup is explained by the screen that forbids it. */
  protected readonly errors = computed(() =>
    this.control.errorTexts().filter(({ kind }) => kind !== 'htmlTags'),
  );
  private readonly field = viewChild.required<ElementRef<HTMLTextAreaElement>>('field');
  protected reportChange: (text: string) => void = () => undefined;
  protected reportTouch: () => void = () => undefined;

  constructor() {
    this.control.connect(this);
  }

  writeValue(text: string | null): void {
    this.field().nativeElement.value = text ?? '';
  }
  registerOnChange(reportChange: (text: string) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }
}
