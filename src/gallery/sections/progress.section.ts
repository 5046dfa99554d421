import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ProgressBarComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-progress',
  imports: [ExampleComponent, ProgressBarComponent],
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
  `,
  styles: `
    orvel-progress-bar {
      width: 100%;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ProgressSection {}
