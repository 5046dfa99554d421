import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService, NavigationLinks, SettingsService } from '@app/core';
import { BadgeType, CHAT_SERVICE_TOKEN, ChatEntry, TabItem } from '@app/ui';
import {
  HeaderActionsComponent,
  OrvelActionButtonComponent,
  TabsComponent,
  ViewHeaderComponent,
} from '@app/ui/components';
import { of } from 'rxjs';
import { ExampleComponent } from '../example.component';

const CHAT: ChatEntry = {
  chatsInitialized$: of(true),
  unreadCount$: of(3),
  changeView: () => undefined,
  chatWithUser: () => undefined,
};

@Component({
  selector: 'gallery-view-headers',
  imports: [
    ExampleComponent,
    HeaderActionsComponent,
    OrvelActionButtonComponent,
    TabsComponent,
    ViewHeaderComponent,
  ],
  template: `
    <gallery-example name="Top screen of an area" class="wide">
      <orvel-view-header title="menu.learning">
        <orvel-tabs headerBottomSlot [tabs]="tabs" />
      </orvel-view-header>
    </gallery-example>
    <gallery-example name="With actions of its own" class="wide">
      <orvel-view-header title="menu.schedule" [useCustomContentTemplate]="true">
        <orvel-action-button primaryActionsSlotDesktop icon="calendar" size="l" aria-label="Today" />
      </orvel-view-header>
    </gallery-example>
    <gallery-example name="A screen below" class="wide">
      <orvel-view-header type="secondary" title="Wine service" [hideChatColumnInSecondary]="false">
        <orvel-header-actions secondaryActionsSlotDesktop />
      </orvel-view-header>
    </gallery-example>
    <gallery-example name="Without a trail">
      <orvel-view-header type="secondary" title="menu.document-library" [hideBreadcrumbsInSecondary]="true" />
    </gallery-example>
    <gallery-example name="Of a drawer">
      <orvel-view-header type="drawer" title="Give feedback" [badge]="badge" [showBackInDrawer]="true" />
    </gallery-example>
  `,
  styles: `
    orvel-view-header {
      flex: 1 1 100%;
      min-width: 0;
      background: var(--orvel-background-color);
    }
  `,
  providers: [{ provide: CHAT_SERVICE_TOKEN, useValue: CHAT }],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ViewHeadersSection {
  protected readonly badge = BadgeType.Pending;
  protected readonly tabs = ['Required', 'Recommended', 'Explore learning', 'Collections', 'Completed'].map(
    (label, index): TabItem => ({ key: label, label, active: !index }),
  );

  constructor() {
    const features = ['engagement', 'individualChat', 'groupChat', 'groupChatOnly'];
    inject(SettingsService).setSettings(
      features.map((featureKey) => ({ featureKey, enabled: true })),
      false,
    );
    const breadcrumbs = inject(BreadcrumbService);
    for (const breadcrumb of [NavigationLinks.Learning, { name: 'Wine service' }]) {
      breadcrumbs.appendBreadCrumb({ ...breadcrumb, icon: undefined });
    }
  }
}
