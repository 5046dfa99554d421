import { ChangeDetectionStrategy, Component, viewChildren } from '@angular/core';
import { BadgeType } from '@app/ui';
import { AccordionComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-accordions',
  imports: [AccordionComponent, ExampleComponent],
  template: `
    <gallery-example name="States">
      <div>
        <orvel-accordion title="Opening the bar" [isOpen]="true" [elementsCount]="4" [status]="pending">
          <p>
            Check the ice, the glasses and the float. Taste the syrups. Write down what runs out before eight.
          </p>
        </orvel-accordion>
        <orvel-accordion title="During service" [elementsCount]="6" [status]="pending" [hasError]="true">
          <p>Clear glasses on every way back. Water first, then the menu.</p>
        </orvel-accordion>
        <orvel-accordion title="Closing"><p>Count the float together.</p></orvel-accordion>
      </div>
    </gallery-example>
    <gallery-example name="One open at a time">
      <div>
        @for (title of titles; track title) {
          <orvel-accordion
            #accordion
            [title]="title"
            [topBorder]="$first"
            [elementsCount]="0"
            [status]="pending"
            [hideStatusTextOnMobile]="true"
            (accordionOpened)="closeOthers(accordion)"
          >
            <p>Nothing here yet.</p>
          </orvel-accordion>
        }
      </div>
    </gallery-example>
  `,
  styles: `
    div {
      flex: 1;
      min-width: 0;
    }

    p {
      padding-bottom: var(--orvel-space-24);
      font: var(--orvel-text-reading);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class AccordionsSection {
  private readonly accordions = viewChildren<AccordionComponent>('accordion');
  protected readonly pending = BadgeType.Pending;
  protected readonly titles = ['Pending', 'Previous', 'A title that needs more than one line on a phone'];

  protected closeOthers(opened: AccordionComponent): void {
    for (const accordion of this.accordions()) if (accordion !== opened) accordion.close();
  }
}
