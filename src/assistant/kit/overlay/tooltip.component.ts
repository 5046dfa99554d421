import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** The panels' common style sheet gives it its look. */
@Component({
  selector: 'qzv-ai-tooltip',
  template: '',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'tooltip-container', role: 'tooltip', '[innerHTML]': 'message()' },
})
export class TooltipComponent {
  readonly message = input('');
}
