import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  OnInit,
  ViewEncapsulation,
  booleanAttribute,
  effect,
  inject,
  input,
  model,
  output,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconComponent } from '../kit/icon/icon.component';
import { OwnLanguageDirective } from '../own-language.directive';
import { AssistantUserService } from '../start-up/assistant-user.service';
import { AiButtonService } from './ai-button.service';
import { takeFocusBack } from './take-focus-back';

const TIME_SHOW_PILL = 4000;

/** Opens and closes the full panel. It can also tell for a moment that something asked for has been done. */
@Component({
  selector: 'qzv-ai-full-assistant-button-view',
  imports: [IconComponent, OwnLanguageDirective, TranslatePipe],
  templateUrl: './full-assistant-button.component.html',
  styleUrl: './full-assistant-button.component.scss',
  encapsulation: ViewEncapsulation.ExperimentalIsolatedShadowDom, // needs none of the panels' styles
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[hidden]': '!hasPermissions', '(click)': 'onClick()' },
})
export class FullAssistantButtonComponent implements OnInit {
  private readonly aiButtonService = inject(AiButtonService);
  protected readonly hasPermissions = inject(AssistantUserService).hasPermissions;
  /** As an attribute it is a text: the note then stays until it is clicked. */
  readonly reporting = model<boolean | string>(false);
  readonly iconOnly = input(false, { transform: booleanAttribute });
  readonly opened = output<boolean>();
  readonly isEnabled = output<boolean>();
  protected readonly isOpen = this.aiButtonService.assistantOpened;
  private readonly button = viewChild<ElementRef<HTMLButtonElement>>('button');

  constructor() {
    effect(() => this.opened.emit(this.isOpen()));
    effect((onCleanup) => {
      if (!this.hasPermissions || this.reporting() !== true) return;
      const timer = setTimeout(() => this.closePill(), TIME_SHOW_PILL);
      onCleanup(() => clearTimeout(timer));
    });
    takeFocusBack('qzv-ai-full-assistant', this.isOpen, () => this.button()?.nativeElement);
  }

  ngOnInit(): void {
    this.isEnabled.emit(this.hasPermissions);
  }

  protected onClick(): void {
    this.closePill();
    this.aiButtonService.toggleAssistantVisibility();
  }

  private closePill(): void {
    if (this.reporting()) this.reporting.set(false);
  }
}
