import { TestBed } from '@angular/core/testing';
import { EncryptedDraftsService } from './encrypted-drafts.service';

it('hands out what somebody has written in a chat, but nothing of whose name begins the same', async () => {
  const drafts = TestBed.inject(EncryptedDraftsService);
  for (const key of ['chat_12', 'chat_12_thread', 'chat_123']) await drafts.write(key, key);
  expect(await drafts.readAll('chat_12_')).toEqual(['chat_12', 'chat_12_thread']);
});

it('gives up the drafts of one chat, and keeps those of others and of other people', async () => {
  const drafts = TestBed.inject(EncryptedDraftsService);
  for (const key of ['a:1_ana', 'files_a:1_ana', 'a:1_ana_thread', 'a:1_bo', 'quote_a:2_ana', 'unsent_ana_7'])
    await drafts.write(key, key);
  expect(await drafts.takeAll('a:1', 'ana')).toEqual(['a:1_ana', 'a:1_ana_thread']);
  expect(await drafts.listChats('ana')).toEqual(['a:2']);
  expect(await drafts.listChats('bo')).toEqual(['a:1']);
});
