import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { CdkOverlayContainerDirective } from '../../assistant/kit/overlay/cdk-overlay-container.directive';
import { KitButtonsComponent } from './kit-buttons.component';
import { KitContainersComponent } from './kit-containers.component';
import { KitFieldsComponent } from './kit-fields.component';
import { KitOverlaysComponent } from './kit-overlays.component';
import { KitTextsComponent } from './kit-texts.component';

/** Stands for a panel of the assistant. */
@Component({
  selector: 'gallery-assistant-kit',
  imports: [
    CdkOverlayContainerDirective,
    KitButtonsComponent,
    KitContainersComponent,
    KitFieldsComponent,
    KitOverlaysComponent,
    KitTextsComponent,
  ],
  template: `
    <div class="examples root" qzvAiCdkOverlayContainer qzvAiTooltipBase>
      <gallery-kit-texts />
      <gallery-kit-buttons />
      <gallery-kit-fields />
      <gallery-kit-overlays />
      <gallery-kit-containers />
    </div>
  `,
  styleUrls: ['../../assistant/panel/panel.scss', './kit.component.scss'],
  encapsulation: ViewEncapsulation.ShadowDom,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitComponent {}
