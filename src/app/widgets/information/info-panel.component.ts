import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { OrvelIconComponent } from '@app/ui/components';
import { InfoPanelType } from './info-panel-type';

const INFO = { colour: 'bg--brand-100 c--brand-text', icon: 'info' };
const LOOKS: Record<string, typeof INFO | undefined> = {
  [InfoPanelType.Success]: { colour: 'bg--success-100 c--success-400', icon: 'check' },
  [InfoPanelType.Warning]: { colour: 'bg--warning-100 c--warning-400', icon: 'error' },
  [InfoPanelType.Error]: { colour: 'bg--error-100 c--error-400', icon: 'error' },
};

/** A tinted notice. */
@Component({
  selector: 'orvel-info-panel',
  imports: [OrvelIconComponent],
  template: `
    <orvel-icon [icon]="look().icon" />
    <div>
      @if (title()) {
        <p class="title">{{ title() }}</p>
      }
      @if (body()) {
        <p class="body">{{ body() }}</p>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--orvel-space-8);
      margin-bottom: var(--orvel-space-24);
      padding: var(--orvel-space-8);
      border-radius: var(--orvel-radius-item);
      overflow-wrap: anywhere;
    }

    :host(.info) {
      align-items: flex-start;
    }

    :host(:not(.info)) {
      align-items: center;
    }

    .title {
      font: var(--orvel-text-body);
    }

    .title + .body {
      margin-top: var(--orvel-space-4);
    }

    .body {
      font: var(--orvel-text-body-extra-small);
    }
  `,
  host: { '[class]': "type() + ' ' + look().colour", '[attr.title]': 'null' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class InfoPanelComponent {
  readonly type = input<`${InfoPanelType}`>(InfoPanelType.Info);
  readonly title = input<string>();
  readonly body = input<string>();

  protected readonly look = computed(() => LOOKS[this.type()] ?? INFO);
}
