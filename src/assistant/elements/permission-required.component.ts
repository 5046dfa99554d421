import { ChangeDetectionStrategy, Component, ViewEncapsulation, inject } from '@angular/core';
import { AssistantUserService } from '../start-up/assistant-user.service';

/** Shows a part of the page only to those who have the assistant. */
@Component({
  selector: 'qzv-ai-permission-required-view',
  template: `
    @if (hasPermissions) {
      <slot></slot>
    }
  `,
  styles: `
    :host {
      display: block;
      width: 100%;
    }
  `,
  encapsulation: ViewEncapsulation.ExperimentalIsolatedShadowDom,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PermissionRequiredComponent {
  protected readonly hasPermissions = inject(AssistantUserService).hasPermissions;
}
