import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CareerSection } from '@app/ui';
import { ViewHeaderComponent } from '@app/ui/components';
import { CareerTabsComponent } from './career-tabs.component';

/** The title and the tabs of the area, above each of its lists. */
@Component({
  selector: 'orvel-career-header',
  imports: [CareerTabsComponent, ViewHeaderComponent],
  template: `
    <orvel-view-header title="menu.career">
      <orvel-career-tabs headerBottomSlot [section]="section()" />
    </orvel-view-header>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CareerHeaderComponent {
  /** Its tab is active. */
  readonly section = input.required<CareerSection>();
}
