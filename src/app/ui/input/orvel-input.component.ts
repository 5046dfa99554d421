import { NgComponentOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Type,
  afterNextRender,
  computed,
  inject,
  input,
  model,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ControlValueAccessor } from '@angular/forms';
import { Subject, filter } from 'rxjs';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';
import { BoundControlDirective } from './bound-control.directive';
import { FieldErrorsComponent } from './field-errors.component';
import { MentionsDirective } from './mentions.directive';

let inputCount = 0;

/** A one-line text field. A visible label finds it by `id`; otherwise the placeholder is its name. */
@Component({
  selector: 'orvel-input',
  imports: [FieldErrorsComponent, I18nPipe, NgComponentOutlet, OrvelIconComponent],
  hostDirectives: [
    BoundControlDirective,
    {
      directive: MentionsDirective,
      inputs: ['mentionConfig', 'mentionListTemplate'],
      outputs: ['mentionSearchTerm', 'mentionClosed', 'mentionItemSelected'],
    },
  ],
  templateUrl: './orvel-input.component.html',
  styleUrl: './orvel-input.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.id]': 'null' },
})
export class OrvelInputComponent implements ControlValueAccessor {
  readonly id = input<string>();
  readonly type = input('text');
  readonly placeholder = input('');
  readonly searchResultTotal = input<number>();
  readonly icon = input<string>();
  readonly autocomplete = input<string>();
  readonly autofocus = input(false);
  readonly disabled = model(false);
  readonly isBordered = input(true);
  readonly isBorderedMobileOnly = input(false);
  readonly showEmojiPicker = input(false);
  readonly emojiPickerComponent = input<Type<unknown>>();
  readonly showGiphyPicker = input(false);
  readonly includeInputEvent = input(false);

  protected readonly control = inject(BoundControlDirective);
  private readonly ownId = `orvel-input-${inputCount++}`;
  protected readonly fieldId = computed(() => this.id() ?? this.ownId);
  protected readonly text = signal('');
  protected readonly emojiInput$ = new Subject<string>();
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private reportChange: (text: string) => void = () => undefined;
  protected reportTouch: () => void = () => undefined;

  constructor() {
    this.control.connect(this);
    this.emojiInput$.pipe(filter(Boolean), takeUntilDestroyed()).subscribe((emoji) => {
      this.writeValue(this.text() + emoji);
      this.reportChange(this.text());
    });
    afterNextRender(() => {
      if (this.autofocus()) this.field().nativeElement.focus();
    });
  }

  /** Reports the field's text, unless the form knows it already. */
  protected readField(): void {
    const text = this.field().nativeElement.value;
    if (text === this.text()) return;
    this.text.set(text);
    this.reportChange(text);
  }

  /** What a browser fills in comes without an input type. Unless asked for, it waits for the next event. */
  protected readInput({ inputType }: Partial<InputEvent>): void {
    if (inputType || this.includeInputEvent()) this.readField();
  }

  /** Number fields take whole numbers. Phone keyboards don't name their keys, so the text is looked at too. */
  protected refusePoint(event: Event, typed: string | null): void {
    if (this.type() === 'number' && typed?.includes('.')) event.preventDefault();
  }

  protected paste(event: ClipboardEvent): void {
    event.preventDefault();
    const text = event.clipboardData?.getData('text/plain').replace(/[\r\n]+/g, '');
    if (!text || (this.type() === 'number' && text.includes('.'))) return;
    // The only way to the caret of every type of field; it also lets the user undo.
    document.execCommand('insertText', false, text);
  }

  /** Deletes the text as the keyboard would, so that a tap by mistake can be undone. */
  protected clear(): void {
    const field = this.field().nativeElement;
    field.focus();
    field.select();
    document.execCommand('delete');
  }

  writeValue(value: string | number | null): void {
    const field = this.field().nativeElement;
    const text = `${value ?? ''}`;
    // Writing the same text would disturb the caret, but a half-typed number reads as an empty text.
    if (!text || field.value !== text) field.value = text;
    this.text.set(field.value);
  }
  registerOnChange(reportChange: (text: string) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.disabled.set(isDisabled);
  }
}
