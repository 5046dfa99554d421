import {
  ChangeDetectionStrategy,
  Component,
  ViewEncapsulation,
  computed,
  effect,
  inject,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { loadAnew } from '@shared/load-anew';
import { AiProvider } from '../answers/ai-provider';
import { ChatbotService } from '../answers/chatbot.service';
import { OwnLanguageDirective } from '../own-language.directive';
import { FullAssistantContentComponent } from '../panel/full-assistant-content.component';
import { AssistantUserService } from '../start-up/assistant-user.service';
import { AiButtonService } from './ai-button.service';

/** The panel over the page. What it shows is fetched when it first opens; the conversation stays as long as the element. */
@Component({
  selector: 'qzv-ai-full-assistant-view',
  imports: [FullAssistantContentComponent, OwnLanguageDirective, TranslatePipe],
  providers: [AiProvider, ChatbotService],
  template: `
    @if (isOpen()) {
      <div class="root panel" qzvAiOwnLanguage animate.leave="leaving">
        @defer (on immediate) {
          <qzv-ai-full-assistant-content />
        } @loading (after 1s) {
          <button type="button" class="alone" (click)="close()">{{ 'globals.close' | translate }}</button>
        } @error {
          <button type="button" class="alone" (click)="close()">{{ 'globals.close' | translate }}</button>
          <button type="button" class="alone" (click)="loadAnew()">{{ 'globals.retry' | translate }}</button>
        }
      </div>
    }
  `,
  styleUrls: ['../panel/panel.scss', './full-assistant.component.scss'],
  encapsulation: ViewEncapsulation.ShadowDom,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[attr.data-draft]': 'draft().trim() || null', // so that the page can ask before it is lost
    '[attr.data-open]': 'isOpen() || null',
    '(openScreen)': 'close()',
  },
})
export class FullAssistantComponent {
  private readonly aiButtonService = inject(AiButtonService);
  private readonly chatbotService = inject(ChatbotService);
  private readonly hasPermissions = inject(AssistantUserService).hasPermissions;
  protected readonly isOpen = computed(() => this.hasPermissions && this.aiButtonService.assistantOpened());
  protected readonly draft = this.chatbotService.draft;
  /** Nothing else brings back a deferred part that has failed once. */
  protected readonly loadAnew = () => void loadAnew();

  constructor() {
    this.chatbotService.initFullAssistant();
    effect(() => {
      if (this.isOpen()) this.chatbotService.initFullAssistant();
    });
  }

  protected close(): void {
    this.aiButtonService.toggleAssistantVisibility();
  }
}
