import { ChangeDetectionStrategy, Component, input, output, viewChild } from '@angular/core';
import { ViewHeaderComponent } from '../view-header/view-header.component';
import { DrawerComponent } from './drawer.component';

/** A drawer about one item, with the way back before its title. What is in it fills it, and scrolls by itself. */
@Component({
  selector: 'orvel-details-drawer',
  imports: [DrawerComponent, ViewHeaderComponent],
  template: `
    <orvel-drawer [customHeader]="true" [disableScroll]="true" (onClose)="onClose.emit()">
      <orvel-view-header
        header
        type="drawer"
        [title]="title()"
        [showBackInDrawer]="true"
        [showCloseInDrawer]="false"
        [showBorderInMobile]="true"
        [useEmitter]="true"
        (onBackEmitter)="leave()"
      />
      <ng-content />
    </orvel-drawer>
  `,
  styles: `
    :host {
      --drawer-background-color: var(--orvel-color-white);
    }
  `,
  host: { '[attr.title]': 'null' }, // or the browser shows it as a hint everywhere
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DetailsDrawerComponent {
  readonly title = input<string>();
  readonly onClose = output();

  private readonly drawer = viewChild.required(DrawerComponent);

  /** For the user's ways out: asks first when something typed would be lost. */
  leave(): void {
    this.drawer().leave();
  }
}
