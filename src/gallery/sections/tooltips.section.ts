import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { PostReactionUserListType } from '@app/engagement';
import { OverlayTooltipDirective, PostReactionTooltipComponent } from '@app/engagement/components';
import { ButtonComponent, OrvelIconButtonComponent } from '@app/ui/components';
import { OrvelTooltipDirective } from '@app/widgets/components';
import { COLLEAGUES } from '../colleagues';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-tooltips',
  imports: [
    ButtonComponent,
    ExampleComponent,
    OrvelIconButtonComponent,
    OrvelTooltipDirective,
    OverlayTooltipDirective,
  ],
  template: `
    <gallery-example name="Under the pointer or the focus">
      @for (hint of hints; track hint) {
        <orvel-icon-button icon="question-circle" orvelTooltip [tooltip]="hint" [aria-label]="hint" />
      }
      <orvel-icon-button
        icon="question-circle"
        orvelTooltip
        tooltip="A good objective"
        aria-label="A good objective says what changes by when"
        [template]="more"
      />
      <span orvelTooltip tooltip="Never seen" [disableTooltipView]="true">Switched off</span>
      <ng-template #more>
        <ul>
          <li>· says what changes</li>
          <li>· says by when</li>
        </ul>
      </ng-template>
    </gallery-example>
    <gallery-example name="With something to press">
      <orvel-button [orvelOverlayTooltip]="names" [tooltipContent]="likes" (tooltipEvent)="reason.set($event)"
        >Rest here</orvel-button
      >
      <span>{{ reason() }}</span>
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
  styles: `
    orvel-icon-button {
      --orvel-icon-button-color: var(--orvel-text-color-secondary);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TooltipsSection {
  protected readonly hints = [
    'Your colleagues see this rating',
    'Pictures may have up to 10 MB. Larger ones are made smaller before they are sent.',
  ];
  protected readonly names = PostReactionTooltipComponent;
  protected readonly likes = {
    postReactionList: COLLEAGUES.map(({ key, name }) => ({ id: key, fullName: name })),
    showSeeMoreButton: true,
    type: PostReactionUserListType.RECENT_LIKES,
  };
  protected readonly reason = signal('');
  protected readonly colors = ['error', 'warning-400', 'success', 'brand', 'zuno'];
}
