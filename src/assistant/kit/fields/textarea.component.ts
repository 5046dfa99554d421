import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  input,
  output,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { delay } from 'rxjs';
import { isComposing } from '@shared/is-composing';
import { ActionButtonComponent } from '../buttons/action-button.component';
import { IconComponent } from '../icon/icon.component';
import { FormField } from './form-field';

/** While a word is composed, the key itself may go by another name. */
const isEnter = ({ key, code }: KeyboardEvent) => key === 'Enter' || code === 'Enter';
const hasModifier = ({ shiftKey, ctrlKey, altKey, metaKey }: KeyboardEvent) =>
  shiftKey || ctrlKey || altKey || metaKey;

/** A message of several lines. Enter sends it, and so does a button beside it; Shift+Enter begins a new line. */
@Component({
  selector: 'qzv-ai-textarea',
  imports: [ActionButtonComponent, IconComponent, ReactiveFormsModule, TranslatePipe],
  templateUrl: './textarea.component.html',
  styleUrls: ['./form-field.scss', './textarea.component.scss'],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[attr.id]': 'null',
    '[class.--waiting]': 'waiting()',
    'animate.leave': 'leaving',
    '(window:resize)': 'resizeInput()',
  },
})
export class TextareaComponent extends FormField {
  readonly grayBg = input(false);
  readonly showSendButton = input(false);
  readonly forceSendButtonDisabled = input(false);
  /** One line at first, up to four with the text. */
  readonly dynamicSize = input(false);
  readonly canResize = input(false);
  /** Shows the projected message in place of the text. */
  readonly waiting = input(false);
  readonly enterKey = output();
  readonly sendButton = output();

  readonly textareaEl = viewChild.required<ElementRef<HTMLTextAreaElement>>('field');
  protected readonly sendButtonDisabled = computed(
    () => !this.text() || this.isDisabled() || this.forceSendButtonDisabled(),
  );
  /** The Enter that is down ends the composition of a word, or was pressed before the field had the focus. */
  private isEnterOthers = false;

  constructor() {
    super();
    toObservable(this.text)
      .pipe(
        delay(0), // until the new text is laid out
        takeUntilDestroyed(),
      )
      .subscribe(() => this.resizeInput());
  }

  onEditButton(): void {
    this.textareaEl().nativeElement.focus();
  }

  /** Whoever has come here by Enter releases it only now: that must not send what stood in the field. */
  protected receiveFocus(): void {
    this.isEnterOthers = true;
  }

  /** An Enter that ends the composition of a word is the input method's, and so is its release. */
  protected pressKey(event: KeyboardEvent): void {
    if (!isEnter(event)) return;
    if (!event.repeat) this.isEnterOthers = isComposing(event);
    if (!isComposing(event) && !hasModifier(event)) event.preventDefault();
  }

  protected releaseKey(event: KeyboardEvent): void {
    if (!isEnter(event)) return;
    const isOthers = this.isEnterOthers || isComposing(event);
    this.isEnterOthers = false;
    if (!isOthers && !hasModifier(event)) this.onEnterPressed();
  }

  protected onEnterPressed(): void {
    if (this.sendButtonDisabled()) return;
    this.enterKey.emit();
    if (this.showSendButton()) this.clearTextarea();
  }

  protected onClickSendButton(): void {
    if (this.sendButtonDisabled()) return;
    this.sendButton.emit();
    this.clearTextarea();
  }

  protected clearTextarea(): void {
    this.clear();
  }

  protected resizeInput(): void {
    if (!this.dynamicSize()) return;
    const field = this.textareaEl().nativeElement;
    field.style.height = 'auto';
    field.style.height = `${Math.max(parseInt(getComputedStyle(field).minHeight), field.scrollHeight)}px`;
  }
}
