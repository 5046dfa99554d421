import { ChangeDetectionStrategy, Component } from '@angular/core';
import {
  ActionButtonComponent,
  CustomContainerComponent,
  IconComponent,
  PillButtonComponent,
  SimpleCardComponent,
} from '../../assistant/kit';
import { FullAssistantNavComponent } from '../../assistant/panel/full-assistant-nav.component';
import { SmartAssistantHeaderComponent } from '../../assistant/panel/smart-assistant-header.component';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-kit-containers',
  imports: [
    ActionButtonComponent,
    CustomContainerComponent,
    ExampleComponent,
    FullAssistantNavComponent,
    IconComponent,
    PillButtonComponent,
    SimpleCardComponent,
    SmartAssistantHeaderComponent,
  ],
  template: `
    <gallery-example name="Simple card">
      <div class="stack">
        <qzv-ai-simple-card
          title="Take me to"
          description="Happy to take you anywhere within ORVELOS"
          [clickable]="true"
        >
          <qzv-ai-action-button main iconName="Rocket" color="cancel" size="L" [hoverDisabled]="true" />
        </qzv-ai-simple-card>
        <qzv-ai-simple-card
          title="Share Ideas"
          description="Your ideas will be taken into account to, keep improving our solutions"
          [disabled]="true"
        >
          <qzv-ai-action-button main iconName="Light-bulb" color="cancel" size="L" [disabled]="true" />
        </qzv-ai-simple-card>
        <qzv-ai-simple-card title="Learn more" [clickable]="true" [thin]="true" [grayBg]="true">
          <qzv-ai-action-button
            main
            iconName="Help-guide"
            color="cancel"
            size="L"
            [hoverDisabled]="true"
            [grayBg]="true"
          />
          <qzv-ai-action-button actions iconName="Arrow-right" color="white" />
        </qzv-ai-simple-card>
      </div>
    </gallery-example>
    <gallery-example name="Custom container">
      <div class="stack">
        <qzv-ai-custom-container title="Available Capabilities">
          <p content>Without folding there is no chevron.</p>
        </qzv-ai-custom-container>
        @for (folded of [false, true]; track folded) {
          <qzv-ai-custom-container title="Others" [hasFolding]="true" [folded]="folded">
            <qzv-ai-action-button counter text="3" color="cancel" size="XS" [hoverDisabled]="true" />
            <p content>A tap anywhere on the head folds it.</p>
          </qzv-ai-custom-container>
        }
      </div>
    </gallery-example>
    <gallery-example name="Bars of the panels">
      <div class="stack grey">
        <qzv-ai-full-assistant-nav>
          <qzv-ai-pill-button text="New Chat" size="small"
            ><qzv-ai-icon left name="Edit-1"
          /></qzv-ai-pill-button>
        </qzv-ai-full-assistant-nav>
        <qzv-ai-smart-assistant-header title="Smart Analysis" />
      </div>
    </gallery-example>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitContainersComponent {}
