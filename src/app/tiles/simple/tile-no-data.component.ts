import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { I18nService } from '@app/core';

/** By the kind of list, which is also the name that the texts have for the menu's label. */
const TEXTS: Readonly<Record<string, string | undefined>> = {
  appraisals: 'career.appraisals.no-data',
  workbooks: 'career.workbooks.no-data',
  competences: 'career.competences.no-data',
  goals: 'career.goals.no-data',
  collections: 'collection.no-data',
};

/** Says inside a tile that nothing of a kind is outstanding. */
@Component({
  selector: 'orvel-tile-no-data',
  template: '<h3>{{ title() }}</h3>',
  styles: `
    :host {
      display: grid;
      place-items: center;
      height: 100%;
      padding: var(--orvel-space-16);
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TileNoDataComponent {
  private readonly i18nService = inject(I18nService);

  readonly type = input<string>();

  protected readonly title = computed(() => {
    const type = this.type() ?? '';
    const label = this.i18nService.translate(`menu.career.${type}`); // an operator may have changed it
    return this.i18nService.translate(TEXTS[type] ?? '', { [type]: label });
  });
}
