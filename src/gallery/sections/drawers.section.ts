import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BadgeType } from '@app/ui';
import {
  ButtonComponent,
  CustomSelectComponent,
  CustomSelectOptionComponent,
  DrawerComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-drawers',
  imports: [
    ButtonComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    DrawerComponent,
    ExampleComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './drawers.section.html',
  styles: `
    p {
      padding-block: var(--orvel-space-16);
      font: var(--orvel-text-reading);
    }

    .white {
      --drawer-background-color: var(--orvel-color-white);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class DrawersSection {
  protected readonly badge = BadgeType.Pending;
  protected readonly open = signal<'form' | 'details' | 'large' | null>(null);
  protected readonly paragraphs = Array.from({ length: 12 }, (_, index) => index);
}
