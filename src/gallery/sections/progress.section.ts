import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgressBarComponent } from '@app/ui/components';
import { OverviewCardComponent, ProgressSectionComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-progress',
  imports: [ExampleComponent, OverviewCardComponent, ProgressBarComponent, ProgressSectionComponent],
  template: `
    <gallery-example name="Progress bars">
      <orvel-progress-bar [completedPercentage]="0" />
      <orvel-progress-bar [completedPercentage]="35" />
      <orvel-progress-bar
        [completedPercentage]="65"
        [pulseAnimation]="true"
        [showDefaultThemeBackground]="true"
      />
      <orvel-progress-bar completedColor="success" [completedPercentage]="100" [pulseAnimation]="true" />
    </gallery-example>
    <gallery-example name="A list's progress">
      <orvel-progress-section incompleteColor="base-100" [completedItems]="4" [totalItems]="10" />
    </gallery-example>
    <gallery-example name="Results">
      <orvel-overview-card
        title="Service quality"
        subtitle="Terrace restaurant"
        result="pass"
        [completedPercentage]="87.5"
        [startDate]="start"
        [endDate]="end"
      />
      <orvel-overview-card title="Allergens" result="fail" [completedPercentage]="40" />
    </gallery-example>
  `,
  styles: `
    orvel-progress-bar {
      width: 100%;
    }

    orvel-overview-card {
      width: 26rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ProgressSection {
  protected readonly start = new Date(2026, 8, 1);
  protected readonly end = new Date(2026, 8, 30);
}
