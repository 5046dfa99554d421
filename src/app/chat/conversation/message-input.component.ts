import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { I18nPipe, MapperService, NotificationService, PlatformService, Sending } from '@app/core';
import { OrvelActionButtonComponent, OrvelIconButtonComponent } from '@app/ui/components';
import { PickerConnectorService } from '@app/widgets';
import { PickerButtonComponent } from '@app/widgets/components';
import { isComposing } from '@shared/is-composing';
import { Subject, filter } from 'rxjs';
import type { LocalAttachment, LocalMessage, MessageComposer } from 'stream-chat';
import { ChatService } from '../chat.service';
import { ask } from '../connection/ask';
import { followStore, latestOf } from '../connection/follow';
import { MessageSummaryPipe } from '../connection/message-summary.pipe';
import { EncryptedDraftsService } from '../drafts/encrypted-drafts.service';
import { FieldDraft, toUploaded } from '../drafts/field-draft';
import { CustomAttachmentPreviewComponent } from './custom-attachment-preview.component';
import { GiphyAttachmentMapper } from './giphy-attachment.mapper';

/** A colleague to mention, or a command of the chat. */
interface Offer {
  id: string;
  name?: string;
  args?: string;
}

/** Where a message is written. What isn't sent is there again at the next opening. */
@Component({
  selector: 'orvel-message-input',
  imports: [
    CustomAttachmentPreviewComponent,
    I18nPipe,
    MessageSummaryPipe,
    OrvelActionButtonComponent,
    OrvelIconButtonComponent,
    PickerButtonComponent,
  ],
  templateUrl: './message-input.component.html',
  styleUrl: './message-input.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MessageInputComponent {
  private readonly chatService = inject(ChatService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly drafts = inject(EncryptedDraftsService);
  private readonly mapper = inject(MapperService);
  private readonly notificationService = inject(NotificationService);
  private readonly isMobile = inject(PlatformService).isMobile;

  /** Of the chat, of one of its threads, or of a message that is being changed. */
  readonly composer = input.required<MessageComposer>();
  readonly sent = output();
  readonly editEnded = output();

  private readonly draft = computed(() => new FieldDraft(this.drafts, this.composer()));
  protected readonly isEdit = computed(() => this.composer().contextType === 'message');
  private readonly state = followStore(computed(() => this.composer().state));
  /** A change leaves alone what its message answers. */
  protected readonly quoted = computed(() => {
    const quoted = this.isEdit() ? null : this.state()?.quotedMessage;
    return quoted && latestOf(this.composer().channel, quoted);
  });
  private readonly textState = followStore(computed(() => this.composer().textComposer.state));
  private readonly fileState = followStore(computed(() => this.composer().attachmentManager.state));
  protected readonly text = computed(() => this.textState()?.text ?? '');
  protected readonly attachments = computed(() => this.fileState()?.attachments ?? []);
  protected readonly isEmpty = computed(() => !this.text().trim() && this.attachments().every(isRefused));

  private readonly searchSource = computed(() => this.textState()?.suggestions?.searchSource);
  private readonly found = followStore(computed(() => this.searchSource()?.state));
  protected readonly suggestions = computed(() => (this.found()?.items ?? []) as readonly Offer[]);
  protected readonly chosen = signal(0);

  protected readonly emojiInput$ = new Subject<string>();
  private readonly field = viewChild.required<ElementRef<HTMLTextAreaElement>>('field');
  protected readonly change = new Sending();

  constructor() {
    const picker = inject(PickerConnectorService);
    effect(() => {
      const gif = picker.selectedGif();
      if (!gif) return;
      picker.clearSelectedGif(); // else the next field, of a thread or a change, would take it once more
      untracked(() => this.attachGif(gif));
    });
    effect(() => {
      this.suggestions();
      this.chosen.set(0);
    });
    this.emojiInput$.pipe(filter(Boolean), takeUntilDestroyed()).subscribe((text) => {
      void this.composer().textComposer.insertText({ text }); // where the caret was left
    });
    effect((onCleanup) => {
      // The client would put the former text back whenever somebody reacts to a message that is being changed.
      if (!this.isEdit()) onCleanup(this.composer().registerSubscriptions());
    });
    afterRenderEffect(() => this.placeCaret());
    effect(() => {
      this.draft().follow();
      void this.draft().restore();
    });
    // Whoever has chosen to answer or to change a message goes on by typing. A search leads to a message first.
    afterRenderEffect(() => {
      if (untracked(this.chatService.connection()!.jumpTo)) return;
      if (this.quoted() || this.composer().contextType !== 'channel') this.focus();
    });
  }

  protected type(): void {
    const { selectionEnd: end, selectionStart: start, value: text } = this.field().nativeElement;
    void this.composer().textComposer.handleChange({ text, selection: { end, start } });
  }

  /** Where the client has put it, also while the field didn't have the focus: behind an emoji, say. */
  protected placeCaret(): void {
    const { nativeElement: field } = this.field();
    const { end = 0, start = 0 } = this.textState()?.selection ?? {};
    const isElsewhere = field.selectionStart !== start || field.selectionEnd !== end;
    if (document.activeElement === field && isElsewhere) field.setSelectionRange(start, end);
  }

  /** The client doesn't see where the user only moves to. */
  protected leave(): void {
    const { selectionEnd: end, selectionStart: start } = this.field().nativeElement;
    this.composer().textComposer.setSelection({ end, start });
  }

  focus(): void {
    this.field().nativeElement.focus();
  }

  protected press(event: KeyboardEvent): void {
    const { key, shiftKey } = event;
    if (isComposing(event)) return;
    const count = this.suggestions().length;
    const step = { ArrowDown: 1, ArrowUp: count - 1 }[key];
    if (count && step) this.chosen.update((index) => (index + step) % count);
    else if (count && (key === 'Enter' || key === 'Tab')) this.choose(this.suggestions()[this.chosen()]);
    else if (count && key === 'Escape') this.composer().textComposer.closeSuggestions();
    else if (key === 'Enter' && !shiftKey && !this.isMobile()) void this.send();
    else return;
    event.preventDefault();
    event.stopPropagation(); // Escape would close the drawer
  }

  /** The client would keep a chosen command to itself, for a field that shows it apart from the text. */
  protected choose(suggestion: Offer): void {
    const { handleChange, handleSelect } = this.composer().textComposer;
    const text = `/${suggestion.name} `;
    const isCommand = this.textState()?.suggestions?.trigger === '/';
    void (isCommand
      ? handleChange({ text, selection: { end: text.length, start: text.length } })
      : handleSelect(suggestion));
    this.focus();
  }

  protected attachFiles(picker: HTMLInputElement): void {
    void this.composer().attachmentManager.uploadFiles([...(picker.files ?? [])]);
    picker.value = ''; // the same file may be chosen again
  }

  protected async send(): Promise<void> {
    if (this.isEmpty()) return;
    const composer = this.composer();
    const composition = await composer.compose();
    if (!composition) return;
    if (this.isEdit()) return this.saveEdit(composition.localMessage);
    const refused = this.attachments().filter(isRefused);
    composer.clear();
    composer.attachmentManager.setAttachments(refused); // for another try
    void this.chatService.connection()!.unsentMessages.send(composer.channel, composition.localMessage);
    this.sent.emit();
    this.focus();
  }

  protected endEdit(): void {
    this.draft().forget();
    if (!this.destroyRef.destroyed) this.editEnded.emit();
  }

  /** What was typed stays until it is stored. */
  private saveEdit(message: LocalMessage): void {
    this.change.send(
      ask(() => this.composer().client.updateMessage(message)),
      { onSuccess: () => this.endEdit() },
    );
  }

  private attachGif(gif: Parameters<GiphyAttachmentMapper['map']>[0]): void {
    this.mapper.map(gif, GiphyAttachmentMapper).subscribe({
      next: (attachment) => this.composer().attachmentManager.upsertAttachments([toUploaded(attachment)]),
      error: () => this.notificationService.showToast('error', 'chat.picker.error.failed-to-attach-gif'),
    });
  }

  protected cancelQuote(): void {
    this.focus(); // the pressed button goes
    this.composer().setQuotedMessage(null);
  }
}

/** The client leaves these out of the message. */
const isRefused = ({ localMetadata }: LocalAttachment) =>
  ['failed', 'blocked'].includes((localMetadata as { uploadState?: string }).uploadState ?? '');
