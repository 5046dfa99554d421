import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  ViewEncapsulation,
  inject,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ActionButtonComponent } from '../kit/buttons/action-button.component';
import { OwnLanguageDirective } from '../own-language.directive';
import { AssistantUserService } from '../start-up/assistant-user.service';
import { AiButtonService } from './ai-button.service';
import { takeFocusBack } from './take-focus-back';

/** Opens and closes the analysis beside what the page shows. */
@Component({
  selector: 'qzv-ai-smart-assistant-button-view',
  imports: [ActionButtonComponent, OwnLanguageDirective, TranslatePipe],
  template: `
    @if (hasSmartAssistant) {
      <qzv-ai-action-button
        class="root"
        qzvAiOwnLanguage
        iconName="Wand"
        color="brand"
        size="AUTO"
        [selected]="isOpen()"
        [tooltipText]="'globals.smart_analysis' | translate"
      />
    }
  `,
  styleUrl: '../panel/panel.scss',
  styles: `
    :host {
      --qzv-ai-icon-size: 20px;

      display: inline-block;
      width: 40px;
      height: 40px;
    }

    :host([hidden]) {
      display: none;
    }
  `,
  encapsulation: ViewEncapsulation.ShadowDom,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[hidden]': '!hasSmartAssistant', '(click)': 'toggle()' },
})
export class SmartAssistantButtonComponent {
  private readonly aiButtonService = inject(AiButtonService);
  protected readonly hasSmartAssistant = inject(AssistantUserService).hasSmartAssistant;
  protected readonly isOpen = this.aiButtonService.smartOpened;

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    takeFocusBack('qzv-ai-smart-assistant', this.isOpen, () => host.shadowRoot?.querySelector('button'));
    inject(DestroyRef).onDestroy(() => this.aiButtonService.resetSmartVisibility());
  }

  protected toggle(): void {
    this.aiButtonService.toggleSmartVisibility();
  }
}
