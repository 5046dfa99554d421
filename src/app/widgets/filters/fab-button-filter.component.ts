import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { I18nPipe } from '@app/core';
import { FabButtonComponent, OrvelIconComponent } from '@app/ui/components';

/** Opens the filters of a list. Its screen listens to the taps and puts it into an `orvel-fab`. */
@Component({
  selector: 'orvel-fab-button-filter',
  imports: [FabButtonComponent, I18nPipe, OrvelIconComponent],
  template: `
    <orvel-fab-button>
      <orvel-icon id="tile-filter-show" icon="filter-1" [iconTitle]="'tiles.filter.title' | i18n" />
      @if (areFiltersApplied()) {
        <i class="dot"></i>
      }
    </orvel-fab-button>
  `,
  styles: `
    :host {
      display: inline-flex;
    }

    orvel-icon {
      --orvel-icon-font-size: 32px; /* as fixed as its button */
    }

    .dot {
      position: absolute;
      top: 15px;
      right: 15px;
      width: 15px;
      height: 15px;
      border: 2px solid white;
      border-radius: 50%;
      background: black;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FabButtonFilterComponent {
  readonly areFiltersApplied = input(false);
}
