import {
  Attachment,
  LocalAttachment,
  LocalMessage,
  MessageComposer,
  StateStore,
  formatMessage,
} from 'stream-chat';
import { EncryptedDraftsService, toDraftKey } from './encrypted-drafts.service';

const followed = new WeakSet<MessageComposer>();

/** What is written in a field: on this device until it is sent, and there again at the next opening. */
export class FieldDraft {
  private readonly textKey: string;
  private readonly filesKey: string;
  private readonly quoteKey: string;
  private ends: (() => void)[] = [];

  constructor(
    private readonly drafts: EncryptedDraftsService,
    private readonly composer: MessageComposer,
  ) {
    this.textKey = toDraftKey(composer);
    this.filesKey = `files_${this.textKey}`;
    this.quoteKey = `quote_${this.textKey}`;
  }

  /** Stores each change, also when the field is gone: an upload may end after its chat was left. */
  follow(): void {
    if (followed.has(this.composer)) return;
    followed.add(this.composer);
    const { attachmentManager, state, textComposer } = this.composer;
    this.ends = [
      this.store(textComposer.state, this.textKey, ({ text }) => text),
      this.store(attachmentManager.state, this.filesKey, ({ attachments }) => toText(attachments)),
      this.store(state, this.quoteKey, ({ quotedMessage }) =>
        quotedMessage ? JSON.stringify(quotedMessage) : '',
      ),
    ];
  }

  /** Whatever the field has by then is newer. */
  async restore(): Promise<void> {
    const { attachmentManager, client, editedMessage, textComposer } = this.composer;
    const text = await this.drafts.read(this.textKey);
    if (text && textComposer.text === (editedMessage?.text ?? '')) {
      textComposer.setText(text);
      textComposer.setSelection({ end: text.length, start: text.length }); // where its writer goes on
    }
    const quote = await this.drafts.read(this.quoteKey);
    if (quote && !this.composer.quotedMessage)
      this.composer.setQuotedMessage(formatMessage(JSON.parse(quote) as LocalMessage));
    const files = await this.drafts.read(this.filesKey);
    if (!files || attachmentManager.attachments.length) return;
    const attachments = JSON.parse(files) as (Attachment | null)[];
    attachmentManager.setAttachments(attachments.flatMap((file) => (file ? [toUploaded(file)] : [])));
    if (!attachments.includes(null)) return;
    void this.drafts.write(this.filesKey, toText(attachmentManager.attachments)); // so that it is said only once
    client.notifications.addError({
      message: 'The app was closed before a file had been uploaded.',
      origin: { emitter: 'FieldDraft' },
      options: { type: 'api:attachment:upload:failed' },
    });
  }

  /** For good: what is still being uploaded isn't wanted either. */
  forget(): void {
    for (const end of this.ends) end();
    for (const key of [this.textKey, this.filesKey, this.quoteKey]) void this.drafts.write(key, '');
  }

  private store<State extends Record<string, unknown>>(
    store: StateStore<State>,
    key: string,
    toText: (state: State) => string,
  ): () => void {
    return store.subscribeWithSelector(
      (state) => [toText(state)] as const,
      ([text], former) => former && void this.drafts.write(key, text),
    );
  }
}

/** The client leaves files out of a message unless they say that they are there. */
export const toUploaded = (attachment: Attachment): LocalAttachment =>
  ({ ...attachment, localMetadata: { id: crypto.randomUUID(), uploadState: 'finished' } }) as LocalAttachment;

/** Of a file that isn't uploaded nothing can be kept but that there was one. */
function toText(attachments: readonly LocalAttachment[]): string {
  const files = attachments.map(({ localMetadata, ...attachment }) =>
    'uploadState' in localMetadata && localMetadata.uploadState === 'finished' ? attachment : null,
  );
  return files.length ? JSON.stringify(files) : '';
}
