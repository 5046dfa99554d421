import { ChangeDetectionStrategy, Component } from '@angular/core';
import {
  ArrayLengthPipe,
  IconComponent,
  JoinPipe,
  LinkComponent,
  LinkifyPipe,
  LoadingBarsComponent,
  LoadingDotsComponent,
} from '../../assistant/kit';
import { ExampleComponent } from '../example.component';

const ICONS = `Add Alert Arrow-counterclockwise Arrow-right Arrow-swap-counterclockwise Assistant Barrier Check
  Chevron-down Chevron-right Close Data-base Edit-1 Edit-2 Error Expand-chart Group-1 Help-guide Light-bulb Microphone
  Modules Numbers Padlock Pause-2 Rocket Search Send Sequences Thumb-down Thumb-up Town Trash Waiter Wand Whitepaper`;

@Component({
  selector: 'gallery-kit-texts',
  imports: [
    ArrayLengthPipe,
    ExampleComponent,
    IconComponent,
    JoinPipe,
    LinkComponent,
    LinkifyPipe,
    LoadingBarsComponent,
    LoadingDotsComponent,
  ],
  template: `
    <gallery-example class="wide" name="Icons: in the text's colour, in their own">
      <ul>
        @for (icon of icons; track icon) {
          <li>
            <qzv-ai-icon [name]="icon" />
            <qzv-ai-icon [name]="icon" [keepColor]="true" [class.light]="icon === 'Sequences'" />
            <span>{{ icon }}</span>
          </li>
        }
      </ul>
    </gallery-example>
    <gallery-example name="Loading: an answer, a transcription, a recording">
      <qzv-ai-loading-dots />
      <qzv-ai-loading-dots [brandColor]="true" />
      <qzv-ai-loading-bars />
    </gallery-example>
    <gallery-example name="Link: with an icon, with two, disabled">
      <div>
        <qzv-ai-link text="Go to screen" url="/feed"><qzv-ai-icon right name="Expand-chart" /></qzv-ai-link>
      </div>
      <div>
        <qzv-ai-link text="Next">
          <qzv-ai-icon left name="Wand" /><qzv-ai-icon right name="Arrow-right" />
        </qzv-ai-link>
      </div>
      <div><qzv-ai-link text="Go to screen" [disabled]="true" /></div>
    </gallery-example>
    <gallery-example name="Text transforms">
      <p [innerHTML]="text | linkify"></p>
      <p>{{ steps | join: ' / ' : 1 }}, {{ steps | arraylength }} steps</p>
    </gallery-example>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(104px, 1fr));
      gap: 16px 8px;
      width: 100%;
      list-style: none;
    }

    li {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 8px;
      text-align: center;

      --qzv-ai-icon-size: 24px;
    }

    li > :first-child {
      justify-self: end;
    }

    li > span {
      grid-column: 1 / -1;
      font-size: 1.2rem;
      overflow-wrap: anywhere;
    }

    .light {
      border-radius: 4px;
      background: #656d8f;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KitTextsComponent {
  protected readonly icons = ICONS.split(/\s+/);
  protected readonly steps = ['Home', 'Schedule', 'Next week'];
  protected readonly text =
    'The rota is on https://casa-alameda.example/rota, the menu on www.casa-alameda.example. Or write to bo@alameda.example';
}
