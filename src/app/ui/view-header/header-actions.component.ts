import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SettingsService } from '@app/core';
import { ChatButtonComponent } from '../icons/chat-button.component';
import { SearchButtonComponent } from '../loading/search-button.component';

/** Search and chat, as far as the operator has them. For the head of a page on wide windows. */
@Component({
  selector: 'orvel-header-actions',
  imports: [ChatButtonComponent, SearchButtonComponent],
  template: `
    @if (settings.isSettingEnabled('engagement')) {
      <orvel-search-button />
    }
    @if (settings.isChatEnabled()) {
      <orvel-chat-button mode="desktop" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderActionsComponent {
  protected readonly settings = inject(SettingsService);
}
