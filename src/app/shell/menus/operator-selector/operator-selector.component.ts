import { A11yModule } from '@angular/cdk/a11y';
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  EnvironmentInjector,
  afterNextRender,
  forwardRef,
  inject,
  input,
  linkedSignal,
  model,
  output,
  viewChild,
} from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { I18nPipe, InitialsMapper, Operator } from '@app/core';
import { CustomDropdownComponent, OrvelIconComponent } from '@app/ui/components';

/** The operator that the user works for, and a list of the others. */
@Component({
  selector: 'orvel-operator-selector',
  imports: [A11yModule, CustomDropdownComponent, I18nPipe, NgTemplateOutlet, OrvelIconComponent],
  templateUrl: './operator-selector.component.html',
  styleUrl: './operator-selector.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => OperatorSelectorComponent), multi: true },
  ],
})
export class OperatorSelectorComponent implements ControlValueAccessor {
  private readonly injector = inject(EnvironmentInjector); // a switch may end after the menu has been closed
  protected readonly initialsMapper = inject(InitialsMapper);

  readonly operators = input<Operator[]>();
  readonly placeholder = input('common.select-placeholder');
  readonly selected = input<Operator['id']>();
  readonly disabled = model(false);
  readonly darkTheme = input(false);
  readonly onSelected = output<Operator>();

  protected readonly selectedOperator = linkedSignal(() => this.find(this.selected()));
  private readonly dropdown = viewChild(CustomDropdownComponent);
  private readonly field = viewChild<ElementRef<HTMLElement>>('field');
  private readonly list = viewChild<ElementRef<HTMLElement>>('list');

  private reportChange: (id: Operator['id']) => void = () => undefined;
  protected reportTouch: () => void = () => undefined;

  protected selectOperator(operator: Operator): void {
    this.selectedOperator.set(operator);
    this.dropdown()?.hide();
    this.reportChange(operator.id);
    this.onSelected.emit(operator);
  }

  /** Into the list when the keyboard has opened it, and back to the field. */
  protected moveFocus(isListOpen: boolean): void {
    if (!isListOpen) return this.field()?.nativeElement.focus();
    afterNextRender(() => this.focusOption(0), { injector: this.injector });
  }

  /** For a choice that was refused: the page has been out of reach meanwhile, which costs the focus. */
  takeBack(): void {
    this.selectedOperator.set(this.find(this.selected()));
    afterNextRender(() => this.field()?.nativeElement.focus(), { injector: this.injector });
  }

  /** Starts at the option that has the focus, else at the selected one. */
  protected focusOption(step: number): void {
    const options = [...(this.list()?.nativeElement.children ?? [])] as HTMLElement[];
    const isCurrent = (option: HTMLElement) => option.matches(step ? ':focus' : '[aria-selected=true]');
    const index = Math.max(0, options.findIndex(isCurrent));
    options[(index + step + options.length) % options.length]?.focus();
  }

  writeValue(id: Operator['id']): void {
    this.selectedOperator.set(this.find(id));
  }
  registerOnChange(reportChange: (id: Operator['id']) => void): void {
    this.reportChange = reportChange;
  }
  registerOnTouched(reportTouch: () => void): void {
    this.reportTouch = reportTouch;
  }
  setDisabledState(isDisabled: boolean): void {
    this.disabled.set(isDisabled);
  }

  private find(id?: Operator['id']): Operator | undefined {
    return this.operators()?.find((operator) => operator.id === id);
  }
}
