import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  OnInit,
  afterNextRender,
  afterRenderEffect,
  computed,
  contentChildren,
  forwardRef,
  inject,
  input,
  model,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { ControlValueAccessor } from '@angular/forms';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent } from '../icons/orvel-icon.component';
import { BoundControlDirective } from '../input/bound-control.directive';
import { CustomDropdownComponent } from './custom-dropdown.component';
import { CustomSelectOptionComponent, OptionList } from './custom-select-option.component';

let selectCount = 0;

/**
 * One choice out of a list. A caption of the screen's own finds the field by `id`; without any, the placeholder is
 * its name.
 */
@Component({
  selector: 'orvel-custom-select',
  imports: [CustomDropdownComponent, I18nPipe, OrvelIconComponent],
  templateUrl: './custom-select.component.html',
  styleUrl: './custom-select.component.scss',
  host: { '[attr.id]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
  hostDirectives: [BoundControlDirective],
  providers: [{ provide: OptionList, useExisting: forwardRef(() => CustomSelectComponent) }],
})
export class CustomSelectComponent implements ControlValueAccessor, OnInit, OptionList {
  readonly id = input(`orvel-custom-select-${selectCount++}`);
  readonly label = input<string>();
  readonly name = input<string>();
  readonly placeholder = input('common.select-placeholder');
  readonly selected = input<unknown>();
  readonly required = input(false);
  readonly disabled = model(false);
  readonly invalid = input(false);
  readonly isBordered = input(false);
  readonly forcedUpdateAllowed = input(false);

  protected readonly control = inject(BoundControlDirective);
  protected readonly options = contentChildren(CustomSelectOptionComponent);
  private readonly dropdown = viewChild(CustomDropdownComponent);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  private readonly chosenKey = signal<unknown>(undefined);
  private readonly markedKey = signal<unknown>(undefined);
  private readonly chosen = computed(() =>
    this.options().find((option) => option.key() === this.chosenKey()),
  );
  protected readonly text = computed(() => this.chosen()?.value() ?? '');
  /** Where the arrow keys or the pointer are in the open list. */
  protected readonly active = signal<CustomSelectOptionComponent | undefined>(undefined);
  protected readonly isOpen = computed(() => !!this.dropdown()?.showing());
  /** Somebody wants to choose, and the options are still on their way. */
  private readonly isAwaited = signal(false);

  private reportChange: (key: unknown) => void = () => undefined;
  private reportTouch: () => void = () => undefined;

  constructor() {
    this.control.connect(this);
    // A template-driven form writes its first value a moment after the first rendering.
    afterNextRender(() => setTimeout(() => this.markedKey.set(this.chosenKey())));
    afterRenderEffect(() => {
      if (this.isOpen()) untracked(this.active)?.showInList();
    });
    afterRenderEffect(() => {
      if (this.isAwaited() && this.dropdown()) untracked(() => this.open());
    });
  }

  ngOnInit(): void {
    this.chosenKey.update((key) => key ?? this.selected()); // the form may have been quicker
  }

  isMarked(option: CustomSelectOptionComponent): boolean {
    return option.key() === this.markedKey();
  }

  isActive(option: CustomSelectOptionComponent): boolean {
    return option === this.active();
  }

  activate(option: CustomSelectOptionComponent): void {
    this.active.set(option);
  }

  pick(option: CustomSelectOptionComponent): void {
    if (option.disabled()) return;
    this.chosenKey.set(option.key());
    this.markedKey.set(option.key());
    this.dropdown()?.hide();
    this.field().nativeElement.focus();
    this.reportChange(option.key() || '');
  }

  protected open(): void {
    this.active.set(this.chosen());
    this.dropdown()?.show();
    this.isAwaited.set(!this.dropdown());
  }

  protected openOrPick(event: Event): void {
    event.preventDefault(); // neither sends the form nor scrolls the page
    const active = this.active();
    if (this.isOpen() && active) this.pick(active);
    else this.open();
  }

  protected openOrMove(event: Event, step: 1 | -1): void {
    event.preventDefault();
    if (!this.isOpen()) return this.open();
    const options = this.options().filter((option) => !option.disabled());
    const index = options.findIndex((option) => this.isActive(option));
    const next = options.at((Math.max(index, step > 0 ? -1 : 0) + step) % options.length);
    this.active.set(next);
    next?.showInList();
  }

  protected close(): void {
    if (this.isOpen()) this.dropdown()?.hide();
  }

  protected leave(): void {
    this.isAwaited.set(false);
    this.reportTouch();
  }

  writeValue(key: unknown): void {
    this.chosenKey.set(key);
    const isReset = key === null;
    if (isReset || (this.forcedUpdateAllowed() && this.chosen())) this.markedKey.set(key);
  }
  registerOnChange(reportChange: (key: unknown) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.disabled.set(isDisabled);
  }
}
