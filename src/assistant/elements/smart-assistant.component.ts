import {
  ChangeDetectionStrategy,
  Component,
  OnInit,
  ViewEncapsulation,
  computed,
  effect,
  inject,
  input,
  output,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { loadAnew } from '@shared/load-anew';
import { AiProvider } from '../answers/ai-provider';
import { ChatbotService } from '../answers/chatbot.service';
import type { SmartContext } from '../conversation/conversation.models';
import { OwnLanguageDirective } from '../own-language.directive';
import { SmartAssistantContentComponent } from '../panel/smart-assistant-content.component';
import { AssistantUserService } from '../start-up/assistant-user.service';
import { AiButtonService } from './ai-button.service';

/** Wraps a part of the page, and explains beside it what that shows. */
@Component({
  selector: 'qzv-ai-smart-assistant-view',
  imports: [OwnLanguageDirective, SmartAssistantContentComponent, TranslatePipe],
  providers: [AiProvider, ChatbotService],
  template: `
    <div [class.beside-panel]="isOpen()" [class.behind-panel]="isShown()"><slot></slot></div>
    @if (isShown()) {
      <aside class="root panel" qzvAiOwnLanguage aria-label="Smart Analysis" animate.leave="leaving">
        @defer (on immediate) {
          <qzv-ai-smart-assistant-content (closed)="close()" />
        } @loading (after 1s) {
          <button type="button" class="alone" (click)="close()">{{ 'globals.close' | translate }}</button>
        } @error {
          <button type="button" class="alone" (click)="close()">{{ 'globals.close' | translate }}</button>
          <button type="button" class="alone" (click)="loadAnew()">{{ 'globals.retry' | translate }}</button>
        }
      </aside>
    }
  `,
  styleUrls: ['../panel/panel.scss', './smart-assistant.component.scss'],
  encapsulation: ViewEncapsulation.ShadowDom,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SmartAssistantComponent implements OnInit {
  private readonly aiButtonService = inject(AiButtonService);
  private readonly chatbotService = inject(ChatbotService);
  private readonly hasSmartAssistant = inject(AssistantUserService).hasSmartAssistant;
  readonly smartContext = input<SmartContext>();
  readonly domain = input<string>();
  readonly openedChange = output<boolean>();
  readonly isEnabled = output<boolean>();

  private readonly publishedContext = toSignal(this.chatbotService.smartContext$);
  protected readonly isOpen = computed(() => this.hasSmartAssistant && this.aiButtonService.smartOpened());
  protected readonly isShown = computed(() => this.isOpen() && !!this.publishedContext());
  /** Nothing else brings back a deferred part that has failed once. */
  protected readonly loadAnew = () => void loadAnew();

  constructor() {
    if (this.hasSmartAssistant) this.aiButtonService.resetSmartVisibility();
    effect(() => {
      const context = this.smartContext();
      if (context) untracked(() => this.publish(context));
    });
  }

  ngOnInit(): void {
    this.isEnabled.emit(this.hasSmartAssistant);
  }

  protected close(): void {
    this.aiButtonService.resetSmartVisibility();
    this.openedChange.emit(false);
  }

  /** What can't be sent is found here, before anybody asks about it. */
  private publish(context: SmartContext): void {
    try {
      JSON.stringify(context.payload);
    } catch (error) {
      console.error('Invalid payload, Circular dependency', error);
      return;
    }
    this.chatbotService.setSmartContext({ ...context, domain: this.domain() });
  }
}
