import { TestBed } from '@angular/core/testing';
import { EncryptedDraftsService } from './encrypted-drafts.service';

it('hands out what somebody has written in a chat, but nothing of whose name begins the same', async () => {
  const drafts = TestBed.inject(EncryptedDraftsService);
  for (const key of ['chat_12', 'chat_12_thread', 'chat_123']) await drafts.write(key, key);
  expect(await drafts.readAll('chat_12_')).toEqual(['chat_12', 'chat_12_thread']);
});
