import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-type',
  imports: [ExampleComponent],
  template: `
    <gallery-example class="wide" name="Steps">
      <dl>
        @for (step of steps; track step.name) {
          <dt>{{ step.name }}</dt>
          <dd [style.font]="'var(--orvel-text-' + step.name + ')'">{{ step.text }}</dd>
        }
      </dl>
    </gallery-example>
    <gallery-example class="wide" name="Scripts">
      <dl>
        @for (script of scripts; track script.language) {
          <dt>{{ script.language }}</dt>
          <dd class="heading" [attr.lang]="script.language">{{ script.text }}</dd>
        }
      </dl>
    </gallery-example>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: auto 1fr;
      gap: var(--orvel-space-12) var(--orvel-space-24);
      align-items: baseline;
    }

    dt {
      font: var(--orvel-text-body-small);
      color: var(--orvel-text-color-secondary);
    }

    .heading {
      font: var(--orvel-text-heading-3);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TypeSection {
  protected readonly steps = [
    { name: 'heading-1', text: 'Hi Lucía!' },
    { name: 'heading-2', text: 'Required by you' },
    { name: 'heading-3', text: 'Food safety: storing and reheating' },
    { name: 'heading-4', text: 'Home / Learning' },
    { name: 'figure', text: '14' },
    { name: 'input', text: 'lucia.ferrer@casa-alameda.com' },
    { name: 'reading', text: 'Every guest has the right to know what is on the plate.' },
    { name: 'label', text: 'Save changes' },
    { name: 'body', text: 'Waiter · Casa Alameda' },
    { name: 'body-small', text: '09:00 - 13:00' },
    { name: 'body-extra-small', text: 'Terms of Use' },
  ];

  protected readonly scripts = [
    { language: 'is', text: 'Hæ, hvernig gengur þér í dag?' },
    { language: 'cy', text: 'Croeso i’r tŷ bwyta, ŵr ifanc' },
    { language: 'lv', text: 'Šodien ēdienkartē ir ķirši un āboli' },
    { language: 'el', text: 'Καλημέρα, πώς είσαι σήμερα;' },
    { language: 'uk', text: 'Ґанок готелю відчинено щодня' },
    { language: 'mk', text: 'Ѓорѓи и Ќира се на смена' },
    { language: 'ja', text: '本日のおすすめ料理' },
  ];
}
