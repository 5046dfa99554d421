import { Directive, computed, input } from '@angular/core';

/** What the round buttons share. Their callers listen for clicks on the element. */
@Directive()
export abstract class RoundButton {
  readonly iconName = input<string>();
  readonly text = input<string>();
  readonly disabled = input(false);
  readonly hoverDisabled = input(false);
  readonly tooltipText = input<string>();

  protected readonly name = computed(() => this.text() || this.tooltipText());
}
