import {
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  ElementRef,
  computed,
  effect,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AiProvider } from '../answers/ai-provider';
import { ChatbotService } from '../answers/chatbot.service';
import { ActionButtonComponent } from '../kit/buttons/action-button.component';
import { TextareaComponent } from '../kit/fields/textarea.component';
import { LoadingBarsComponent } from '../kit/loading/loading-bars.component';
import { LoadingDotsComponent } from '../kit/loading/loading-dots.component';
import { ModalService } from '../kit/overlay/modal.service';
import { ToastService } from '../kit/overlay/toast.service';
import { MicrophoneStates } from '../vocabulary';
import { MicrophonePermissionDialogComponent } from './microphone-permission-dialog.component';
import { MicrophoneService } from './microphone.service';

/** Shorter recordings are taps by mistake. */
const SHORTEST_RECORDING_MS = 1000;

/** What has the focus when a panel opens. */
const OPENERS = 'body, qzv-ai-full-assistant-button, qzv-ai-smart-assistant-button';

/** The field for the next question, which can be spoken too while nothing is typed. */
@Component({
  selector: 'qzv-ai-chatbot-chat-footer',
  imports: [
    ActionButtonComponent,
    LoadingBarsComponent,
    LoadingDotsComponent,
    TextareaComponent,
    TranslatePipe,
  ],
  templateUrl: './chatbot-chat-footer.component.html',
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 12px;
      width: 100%;
      max-width: 820px;
      margin-inline: auto;
    }

    qzv-ai-textarea {
      flex: 1;
      min-width: 0;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ChatbotChatFooterComponent {
  private readonly aiProvider = inject(AiProvider);
  private readonly chatbotService = inject(ChatbotService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly document = inject(DOCUMENT);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly microphoneService = inject(MicrophoneService);
  private readonly modalService = inject(ModalService);
  private readonly toastService = inject(ToastService);
  private readonly translate = inject(TranslateService);

  /** The conversation isn't there yet. */
  readonly disabled = input(false);
  readonly grayBg = input(false);

  // The panel may close at any time, and opens again with what was typed.
  private readonly draft = this.chatbotService.draft;
  private readonly text = new FormControl(this.draft(), { nonNullable: true });
  protected readonly form = new FormGroup({ text: this.text });
  private readonly field = viewChild.required(TextareaComponent);
  protected readonly isAnswering = this.chatbotService.isAnswering;

  protected readonly State = MicrophoneStates;
  protected readonly activity = signal<MicrophoneStates | undefined>(undefined);
  protected readonly state = computed(() => {
    const isBlocked = this.disabled() || !!this.draft().trim();
    return this.activity() ?? (isBlocked ? MicrophoneStates.BLOCKED : MicrophoneStates.AVAILABLE);
  });
  protected readonly isInUse = computed(
    () => this.state() === MicrophoneStates.RECORDING || this.state() === MicrophoneStates.SAVING,
  );
  protected readonly isDeaf = computed(
    () => this.state() === MicrophoneStates.BLOCKED || this.state() === MicrophoneStates.SAVING,
  );
  /** Tells this recording from those of the other panel. */
  private recording?: object;
  private microphoneTimeSelected = 0;

  constructor() {
    this.text.valueChanges.pipe(takeUntilDestroyed()).subscribe((text) => this.draft.set(text));
    effect(() => {
      if (this.draft() !== this.text.value) this.text.setValue(this.draft());
    });
    effect(() => {
      if (this.disabled()) return this.text.disable();
      this.text.enable();
      this.offerField();
    });
    this.destroyRef.onDestroy(() => this.giveUp());
  }

  protected clickSendButton(): void {
    const text = this.text.value;
    if (text.trim()) this.chatbotService.sendUserMessage(text);
    this.focusField();
  }

  protected clickMicrophone(): void {
    if (this.state() === MicrophoneStates.AVAILABLE) void this.initMicrophone();
    else if (this.state() === MicrophoneStates.RECORDING) void this.stopMicrophone();
    else if (this.state() === MicrophoneStates.LOADING) this.giveUp();
  }

  private async initMicrophone(): Promise<void> {
    if (this.microphoneService.isRecording()) return this.showError('microphone_busy');
    const recording = (this.recording = {});
    this.microphoneTimeSelected = performance.now();
    this.activity.set(MicrophoneStates.LOADING);
    try {
      await this.microphoneService.startRecording(recording);
      if (this.recording === recording) this.activity.set(MicrophoneStates.RECORDING);
    } catch {
      if (this.recording !== recording) return;
      this.activity.set(undefined);
      this.modalService.openModal(MicrophonePermissionDialogComponent);
    }
  }

  private async stopMicrophone(): Promise<void> {
    const isTooShort = performance.now() - this.microphoneTimeSelected < SHORTEST_RECORDING_MS;
    this.activity.set(MicrophoneStates.SAVING);
    try {
      const audio = await this.microphoneService.stopRecording();
      if (!isTooShort) this.take((await this.aiProvider.transcribeAudio(audio)).transcription);
    } catch {
      if (!this.destroyRef.destroyed) this.showError('microphone_error');
    }
    this.activity.set(undefined);
    this.offerField();
  }

  /** Sends what was said. While an answer is on its way, or once the panel is closed, it waits in the field. */
  private take(transcription: string): void {
    if (!transcription) return;
    if (this.destroyRef.destroyed || this.isAnswering())
      this.draft.update((typed) => (typed ? `${typed} ${transcription}` : transcription));
    else this.chatbotService.sendUserMessage(transcription);
  }

  private giveUp(): void {
    if (this.recording) this.microphoneService.destroy(this.recording);
    this.recording = undefined;
    this.activity.set(undefined);
  }

  /** After a wait the user may be typing elsewhere. */
  private offerField(): void {
    const isFree = this.document.activeElement?.matches(OPENERS) || this.host.matches(':focus-within');
    if (isFree) this.focusField();
  }

  private focusField(): void {
    setTimeout(() => {
      if (!this.destroyRef.destroyed) this.field().textareaEl().nativeElement.focus();
    }); // by then it is shown again
  }

  private showError(reason: 'microphone_busy' | 'microphone_error'): void {
    const textOf = (part: string) => this.translate.instant(`toast_error.${reason}.${part}`);
    this.toastService.openError(textOf('title'), textOf('body'));
  }
}
