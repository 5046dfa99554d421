import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { SettingsService } from '@app/core';
import { ChatButtonComponent } from '../icons/chat-button.component';
import { SearchButtonComponent } from '../loading/search-button.component';
import { ViewHeaderComponent } from './view-header.component';

/** The head of a page for one item, on wide windows with search and chat. */
@Component({
  selector: 'orvel-details-header',
  imports: [ChatButtonComponent, SearchButtonComponent, ViewHeaderComponent],
  template: `
    <orvel-view-header type="secondary" [title]="title()" [hideChatColumnInSecondary]="false">
      <ng-container ngProjectAs="[secondaryActionsSlotDesktop]">
        @if (settings.isSettingEnabled('engagement')) {
          <orvel-search-button />
        }
        @if (settings.isChatEnabled()) {
          <orvel-chat-button mode="desktop" />
        }
      </ng-container>
    </orvel-view-header>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DetailsHeaderComponent {
  protected readonly settings = inject(SettingsService);

  readonly title = input<string>();
}
