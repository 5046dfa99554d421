import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, input } from '@angular/core';

/** What an option needs of the select around it. */
export abstract class OptionList {
  abstract isMarked(option: CustomSelectOptionComponent): boolean;
  abstract isActive(option: CustomSelectOptionComponent): boolean;
  abstract activate(option: CustomSelectOptionComponent): void;
  abstract pick(option: CustomSelectOptionComponent): void;
}

let optionCount = 0;

@Component({
  selector: 'orvel-custom-select-option',
  template: '{{ value() }}',
  styleUrl: './custom-select-option.component.scss',
  host: {
    role: 'option',
    class: 'one-line',
    '[id]': 'id',
    '[class.active]': 'list.isActive(this)',
    '[attr.aria-selected]': 'selected()',
    '[attr.aria-disabled]': 'disabled() || null',
    '(pointermove)': 'list.activate(this)',
    '(click)': 'list.pick(this); $event.stopPropagation()',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CustomSelectOptionComponent {
  readonly key = input<unknown>();
  readonly value = input<string>();
  readonly disabled = input(false);

  readonly id = `orvel-custom-select-option-${optionCount++}`;
  protected readonly list = inject(OptionList);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly selected = computed(() => this.list.isMarked(this));

  showInList(): void {
    this.host.scrollIntoView({ block: 'nearest' });
  }
}
