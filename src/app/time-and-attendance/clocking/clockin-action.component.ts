import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';

/** A way to come, to go or to have a break. */
@Component({
  selector: 'orvel-clockin-action',
  imports: [OrvelIconComponent],
  template: `
    <button type="button" (click)="onClick.emit($event)">
      <ng-content select="[action-icon]" />
      <ng-content select="[action-title]" />
      <orvel-icon class="chevron" icon="chevron-right" />
    </button>
  `,
  styleUrl: './clockin-action.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ClockinActionComponent {
  readonly onClick = output<Event>();
}
