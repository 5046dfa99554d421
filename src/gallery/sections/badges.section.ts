import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BadgeType } from '@app/ui';
import { BadgeComponent, PillComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-badges',
  imports: [BadgeComponent, ExampleComponent, PillComponent],
  template: `
    <gallery-example name="Status badges">
      @for (type of types; track type) {
        <orvel-badge [type]="type" />
      }
    </gallery-example>
    <gallery-example name="With a text of their own">
      <orvel-badge text="In progress" [type]="BadgeType.Status" />
      <orvel-badge text="Complete" [type]="BadgeType.Status" [isCompleted]="true" />
      <orvel-badge text="Incomplete" [type]="BadgeType.Status" [isIncomplete]="true" />
      <orvel-badge text="No colour" [type]="BadgeType.Status" [isCompleted]="true" [isIncomplete]="true" />
    </gallery-example>
    <gallery-example name="Without a background">
      @for (type of plainTypes; track type) {
        <orvel-badge [type]="type" [noBg]="true" />
      }
    </gallery-example>
    <gallery-example name="An icon alone on the phone">
      <orvel-badge [type]="BadgeType.Pending" [hideTextOnMobile]="true" />
      <orvel-badge [type]="BadgeType.Error" [hideTextOnMobile]="true" />
    </gallery-example>
    <gallery-example name="Pills">
      <orvel-pill>12 items</orvel-pill>
      <orvel-pill name="Kitchen" [closeButton]="true">Kitchen</orvel-pill>
      <orvel-pill class="outlined">Terrace</orvel-pill>
    </gallery-example>
  `,
  styles: `
    .outlined {
      --border-width: 1px;
      --border-color: var(--orvel-color-brand-text);
      --orvel-pill-background: var(--orvel-color-brand-100);
      --orvel-pill-color: var(--orvel-color-brand-text);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class BadgesSection {
  protected readonly BadgeType = BadgeType;
  protected readonly types = Object.values(BadgeType).filter((type) => type && type !== BadgeType.Status);
  protected readonly plainTypes = [BadgeType.Accepted, BadgeType.MarkAsReviewed, BadgeType.Viewed];
}
