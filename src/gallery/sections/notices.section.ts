import { ChangeDetectionStrategy, Component } from '@angular/core';
import { CounterIconComponent, InfoPanelComponent } from '@app/widgets/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-notices',
  imports: [CounterIconComponent, ExampleComponent, InfoPanelComponent],
  template: `
    <gallery-example name="Information panels">
      <div>
        <orvel-info-panel
          title="Your answers are confidential"
          body="Nobody in your house sees who wrote what."
        />
        <orvel-info-panel type="success" title="Evaluation sent" body="Your manager has been told." />
        <orvel-info-panel type="warning" title="Two answers are missing" />
        <orvel-info-panel body="A body alone" />
      </div>
    </gallery-example>
    <gallery-example name="Counters">
      <orvel-counter-icon icon="award" label="Recognitions" [count]="12" />
      <orvel-counter-icon />
      <orvel-counter-icon class="tinted" icon="award" label="Recognitions" [count]="3" />
    </gallery-example>
  `,
  styles: `
    div {
      flex: 1;
      min-width: 0;
    }

    .tinted {
      --counter-icon-desktop-bg: var(--orvel-color-brand-100);
      --counter-icon-icon-desktop-bg: var(--orvel-color-white);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class NoticesSection {}
