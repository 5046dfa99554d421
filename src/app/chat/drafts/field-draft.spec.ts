import { TestBed } from '@angular/core/testing';
import { Channel, MessageResponse, StreamChat, formatMessage } from 'stream-chat';
import { EncryptedDraftsService } from './encrypted-drafts.service';
import { FieldDraft, toUploaded } from './field-draft';

const date = '2026-05-04T12:00:00Z';
const QUOTED = { id: 'the late one', created_at: date, updated_at: date, type: 'regular' } as MessageResponse;
const UNDER_WAY = {
  type: 'file',
  title: 'plan.pdf',
  localMetadata: { id: 'plan', uploadState: 'uploading' },
} as never;

describe('FieldDraft', () => {
  /** As after the app was opened again. */
  const open = () => {
    const { messageComposer: composer } = new Channel(new StreamChat('key'), 'messaging', 'terrace', {});
    const draft = new FieldDraft(TestBed.inject(EncryptedDraftsService), composer);
    draft.follow();
    return { composer, draft };
  };

  it('brings back text, files and quote, and says when a file was still on its way', async () => {
    const { composer } = open();
    composer.textComposer.setText('Half a sentence');
    composer.setQuotedMessage(formatMessage(QUOTED));
    const rota = { type: 'file', asset_url: 'https://files.example/rota.pdf', title: 'rota.pdf' };
    composer.attachmentManager.setAttachments([toUploaded(rota), UNDER_WAY]);

    const { composer: next, draft } = open();
    await draft.restore();
    expect(next.textComposer.text).toBe('Half a sentence');
    expect(next.quotedMessage).toEqual(formatMessage(QUOTED));
    expect((await next.compose())?.message.attachments).toEqual([rota]);
    expect(next.client.notifications.notifications).toMatchObject([{ type: 'api:attachment:upload:failed' }]);

    next.clear();
    const { composer: last, draft: nothing } = open();
    await nothing.restore();
    expect(last.compositionIsEmpty).toBe(true);
  });

  it('says only once that a file was still on its way', async () => {
    open().composer.attachmentManager.setAttachments([UNDER_WAY]);
    await open().draft.restore();
    const { composer, draft } = open();
    await draft.restore();
    expect(composer.client.notifications.notifications).toEqual([]);
  });

  it('keeps nothing of a change that was given up, though an upload for it ends later', async () => {
    const { composer, draft } = open();
    composer.attachmentManager.setAttachments([UNDER_WAY]);
    draft.forget();
    composer.attachmentManager.setAttachments([toUploaded({ title: 'plan.pdf' })]);
    const { composer: next, draft: nothing } = open();
    await nothing.restore();
    expect(next.attachmentManager.attachments).toEqual([]);
  });

  it('leaves what is newer, also on a device that is full', async () => {
    const { composer, draft } = open();
    composer.textComposer.setText('Half');
    await draft.restore();
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('Full', 'QuotaExceededError');
    });
    composer.textComposer.setText('Half a sentence');
    await draft.restore();
    expect(composer.textComposer.text).toBe('Half a sentence');
  });
});
