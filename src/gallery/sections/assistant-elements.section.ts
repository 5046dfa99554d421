import { CUSTOM_ELEMENTS_SCHEMA, ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { map } from 'rxjs';
import { ButtonComponent } from '@app/ui/components';
import { ToggleSwitchComponent } from '@app/widgets/components';
import { SALES, SalesComponent } from '../assistant/sales.component';
import { startAssistant } from '../assistant/start-assistant';
import { ExampleComponent } from '../example.component';

/** The assistant's elements as any page uses them: by attribute, property and event. */
@Component({
  selector: 'gallery-assistant-elements',
  imports: [ButtonComponent, ExampleComponent, ReactiveFormsModule, SalesComponent, ToggleSwitchComponent],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <gallery-example class="wide" name="Beside figures">
      <orvel-toggle-switch label="The assistant has figures of its own" [formControl]="hasDomain" />
      @for (domain of [domain()]; track domain) {
        <qzv-ai-smart-assistant [attr.domain]="domain" [smartContext]="sales">
          <gallery-sales />
        </qzv-ai-smart-assistant>
      }
    </gallery-example>
    <gallery-example class="wide" name="Over a page">
      <orvel-button (click)="isReporting.set(true)">Change product</orvel-button>
      <qzv-ai-full-assistant-button
        icon-only="true"
        [reporting]="isReporting()"
        (reportingChange)="isReporting.set(false)"
        (opened)="isOpen.set($any($event).detail)"
      />
      <div class="page">
        <p>{{ isOpen() ? 'The panel is over this page.' : 'The panel is closed.' }}</p>
        <qzv-ai-full-assistant />
      </div>
    </gallery-example>
  `,
  styles: `
    qzv-ai-smart-assistant {
      --smart-assistant-z-index: calc(var(--orvel-z-menu) + 1);

      flex: 1 1 100%;
      min-width: 0;
    }

    .page {
      position: relative;
      flex: 1 1 100%;
      height: 500px;
      border: 1px solid var(--orvel-border-color);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class AssistantElementsSection {
  protected readonly sales = SALES;
  protected readonly hasDomain = new FormControl(false);
  /** With another one the element is another too, and begins a new conversation. */
  protected readonly domain = toSignal(
    this.hasDomain.valueChanges.pipe(map((hasDomain) => (hasDomain ? 'houses' : null))),
    { initialValue: null },
  );
  protected readonly isReporting = signal(false);
  protected readonly isOpen = signal(false);

  constructor() {
    void startAssistant();
  }
}
