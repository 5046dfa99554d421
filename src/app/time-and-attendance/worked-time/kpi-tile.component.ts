import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { OrvelIconComponent, OrvelSpinnerComponent } from '@app/ui/components';
import { KivTimeFormatPipe } from '@app/widgets';

/** One figure: an amount of time, which can be good or bad. */
@Component({
  selector: 'orvel-kpi-tile',
  imports: [I18nPipe, KivTimeFormatPipe, OrvelIconComponent, OrvelSpinnerComponent],
  template: `
    @if (loading()) {
      <orvel-spinner />
    } @else {
      <orvel-icon type="filled" [icon]="icon()" />
      <h3>{{ label() | i18n }}</h3>
      <b>{{ (value() | kivTimeFormat) ?? '--' }}</b>
    }
  `,
  styleUrl: './kpi-tile.component.scss',
  host: { '[class]': 'state()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KpiTileComponent {
  readonly icon = input.required<string>();
  /** A translation key. */
  readonly label = input.required<string>();
  /** In seconds. */
  readonly value = input<number | null>();
  readonly highlight = input(false);
  readonly loading = input(true);

  protected readonly state = computed(() => {
    if (!this.highlight()) return 'kpi-tile--neutral';
    const value = this.value() ?? 0;
    if (value === 0) return '';
    return value > 0 ? 'kpi-tile--positive' : 'kpi-tile--negative';
  });
}
