import { ChangeDetectionStrategy, Component } from '@angular/core';
import { of } from 'rxjs';
import { CHAT_SERVICE_TOKEN, ChatEntry } from '@app/ui';
import {
  ChatButtonComponent,
  DotComponent,
  FabButtonComponent,
  FabComponent,
  FloatingButtonComponent,
  OrvelIconButtonComponent,
  OrvelIconComponent,
  SidebarButtonComponent,
} from '@app/ui/components';
import { ButtonChannelComponent } from '@app/engagement/components';
import { ExampleComponent } from '../example.component';

const CHAT: ChatEntry = {
  chatsInitialized$: of(true),
  unreadCount$: of(12),
  changeView: () => undefined,
  chatWithUser: () => undefined,
};

@Component({
  selector: 'gallery-small-buttons',
  imports: [
    ButtonChannelComponent,
    ChatButtonComponent,
    DotComponent,
    ExampleComponent,
    FabButtonComponent,
    FabComponent,
    FloatingButtonComponent,
    OrvelIconButtonComponent,
    OrvelIconComponent,
    SidebarButtonComponent,
  ],
  templateUrl: './small-buttons.section.html',
  styles: `
    .header {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: var(--orvel-space-16);
      padding: var(--orvel-space-16);
      border-radius: var(--orvel-radius-card);
      color: var(--orvel-color-white);
    }

    .screen {
      contain: layout; // holds what is fixed to the screen
      width: 200px;
      height: 280px;
      border-radius: var(--orvel-radius-card);
      background: var(--orvel-background-color);
    }
  `,
  providers: [{ provide: CHAT_SERVICE_TOKEN, useValue: CHAT }],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class SmallButtonsSection {
  protected readonly buttonSizes = ['xxs', 'xs', 's', 'm', 'l', 'xl'] as const;
  protected readonly channels = [
    { id: 1, name: 'Kitchen', roomType: 'public_room' },
    { id: 2, name: 'Casa Alameda', logoUrl: '/assets/images/shared/empty-state/empty-state-news.png' },
    { id: 3, name: 'A leaderboard with a long name, such as few have', roomType: 'trophy_icon' },
  ] as const;
  protected readonly dotSizes = ['xs', 's', 'm', 'l', 'xl'] as const;
}
