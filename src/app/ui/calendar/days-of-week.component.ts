import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { I18nService, abbreviatedDayNames } from '@app/core';

/** The names above the columns, in the app's language. */
@Component({
  selector: 'orvel-days-of-week',
  template: `
    @for (name of names; track $index) {
      <abbr [title]="name">{{ name }}</abbr>
    }
  `,
  styleUrl: './days-of-week.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DaysOfWeekComponent {
  protected readonly names = abbreviatedDayNames(inject(I18nService).getCurrentCulture());
}
