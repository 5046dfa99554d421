import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BadgeType } from '@app/ui';
import {
  ButtonComponent,
  CustomSelectComponent,
  CustomSelectOptionComponent,
  DetailsDrawerComponent,
  DrawerComponent,
  DrawerFormComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { ExampleComponent } from '../example.component';

@Component({
  selector: 'gallery-drawers',
  imports: [
    ButtonComponent,
    CustomSelectComponent,
    CustomSelectOptionComponent,
    DetailsDrawerComponent,
    DrawerComponent,
    DrawerFormComponent,
    ExampleComponent,
    ViewHeaderComponent,
  ],
  templateUrl: './drawers.section.html',
  styles: `
    p {
      padding-block: var(--orvel-space-16);
      font: var(--orvel-text-reading);
    }

    .item {
      padding-inline: var(--orvel-space-16);
    }

    .white {
      --drawer-background-color: var(--orvel-color-white);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class DrawersSection {
  protected readonly badge = BadgeType.Pending;
  protected readonly open = signal<'form' | 'details' | 'item' | 'large' | null>(null);
  protected readonly paragraphs = Array.from({ length: 12 }, (_, index) => index);
}
