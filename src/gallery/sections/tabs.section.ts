import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TabItem } from '@app/ui';
import { TabsComponent } from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-tabs',
  imports: [ExampleComponent, TabsComponent],
  template: `
    <gallery-example name="A few tabs">
      <orvel-tabs [tabs]="few" />
    </gallery-example>
    <gallery-example name="More than fit">
      <orvel-tabs [tabs]="many" />
    </gallery-example>
  `,
  styles: `
    orvel-tabs {
      --orvel-tabs-background: var(--orvel-color-base-50);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class TabsSection {
  protected readonly few: TabItem[] = [
    { key: 'pending', label: 'common.pending', active: true },
    { key: 'accepted', label: 'common.accepted', active: false },
    { key: 'closed', label: 'Closed', active: false, disabled: true },
  ];
  protected readonly many = ['Home', 'Required', 'Recommended for you', 'Favourites', 'Completed'].map(
    (label): TabItem => ({ key: label, label, active: label === 'Favourites' }),
  );
}
