import { ChangeDetectionStrategy, Component } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { OrvelTooltipDirective } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-tooltips',
  imports: [ExampleComponent, OrvelIconComponent, OrvelTooltipDirective],
  template: `
    <gallery-example name="Under the pointer">
      <orvel-icon icon="question-circle" orvelTooltip tooltip="Your colleagues see this rating" />
      <orvel-icon
        icon="question-circle"
        orvelTooltip
        tooltip="Pictures may have up to 10 MB. Larger ones are made smaller before they are sent."
      />
      <orvel-icon icon="question-circle" orvelTooltip tooltip="A good objective" [template]="more" />
      <span orvelTooltip tooltip="Never seen" [disableTooltipView]="true">Switched off</span>
      <ng-template #more>
        <ul>
          <li>· says what changes</li>
          <li>· says by when</li>
        </ul>
      </ng-template>
    </gallery-example>
    <gallery-example name="Colours">
      @for (color of colors; track color) {
        <span orvelTooltip [tooltip]="color" [tooltipColorClass]="color">{{ color }}</span>
        <span orvelTooltip [tooltip]="color" [tooltipColorClass]="color" [tooltipFilled]="false"
          >outlined</span
        >
      }
    </gallery-example>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TooltipsSection {
  protected readonly colors = ['error', 'warning-400', 'success', 'brand', 'zuno'];
}
