import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import {
  answer,
  controlNamed,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toastTypes,
  useFeatures,
} from '@app/core/testing';
import { CHAT_SERVICE_TOKEN, SEARCH_SERVICE_TOKEN } from '@app/ui';
import { of } from 'rxjs';
import { CompanyUserListItemComponent } from './company-user-list-item.component';
import { RECOGNITION_SERVICE_TOKEN } from './recognition-entry.token';

const ACTIONS = '/v1/eng/employees/7/actions';
const ANA = { id: 7, name: 'Ana Lopez', initials: 'AL', jobTitle: 'Chef', company: 'Marina', avatarUrl: '' };

describe('CompanyUserListItemComponent', () => {
  async function open({ features = ['recognitions'], isInSearch = false, chatUserId = '' } = {}) {
    const done: string[] = [];
    const note = (name: string) => () => void done.push(name);
    const searchOpen$ = of(isInSearch);
    TestBed.configureTestingModule({
      providers: [
        provideRouter([]),
        provideServer(),
        provideTexts(),
        { provide: SEARCH_SERVICE_TOKEN, useValue: { searchOpen$, closeSearch: note('closes the search') } },
        { provide: CHAT_SERVICE_TOKEN, useValue: { chatWithUser: (id: string) => done.push(id) } },
        {
          provide: RECOGNITION_SERVICE_TOKEN,
          useValue: { recognizeUser: ({ companyName }: { companyName: string }) => done.push(companyName) },
        },
      ],
    });
    useFeatures(...features);
    const fixture = TestBed.createComponent(CompanyUserListItemComponent, {
      bindings: [
        inputBinding('companyUser', () => ({ ...ANA, chatUserId })),
        outputBinding('menuOptionClicked', note('tells its host')),
      ],
    });
    await fixture.whenStable();
    const row: HTMLElement = fixture.nativeElement;
    const openMenu = () => controlNamed('Actions: Ana Lopez', row).click();
    const options = () => [...document.querySelectorAll('[role=menuitem]')].map(textOf);
    return { fixture, row, done, openMenu, options };
  }

  it.each([
    { option: 'Recognise', leadsTo: 'Marina' },
    { option: 'Chat', leadsTo: 'ana-7' },
  ])('closes what lies above before "$option"', async ({ option, leadsTo }) => {
    const { fixture, done, openMenu } = await open({ chatUserId: 'ana-7' });
    openMenu();
    answer(ACTIONS, { can_recognize: true, can_chat: true });
    await fixture.whenStable();
    controlNamed(option).click();
    expect(done).toEqual(['tells its host', 'closes the search', leadsTo]);
  });

  const ALL = { can_recognize: true, can_chat: true };
  it.each([
    { row: { chatUserId: 'ana-7', isInSearch: true }, reply: ALL, offered: 'Recognise Chat View profile' },
    { row: { chatUserId: 'ana-7' }, reply: { can_recognize: true, can_chat: false }, offered: 'Recognise' },
    { row: { chatUserId: '' }, reply: ALL, offered: 'Recognise' },
    { row: { chatUserId: 'ana-7', features: [] }, reply: ALL, offered: 'Chat' },
    { row: { chatUserId: 'ana-7', features: [] }, reply: { can_chat: false }, offered: 'Unavailable' },
    {
      row: { chatUserId: 'ana-7', features: ['recognitions', 'groupChatOnly'] },
      reply: ALL,
      offered: 'Recognise',
    },
  ])('offers "$offered" for $row and $reply', async ({ row, reply, offered }) => {
    const { fixture, openMenu, options } = await open(row);
    openMenu();
    answer(ACTIONS, reply);
    await fixture.whenStable();
    expect(options().join(' ')).toBe(offered);
  });

  it('tells of a failure, and asks again', async () => {
    const { fixture, openMenu, options } = await open();
    openMenu();
    refuse(ACTIONS);
    expect(toastTypes()).toEqual(['error']);
    await fixture.whenStable();
    openMenu();
    answer(ACTIONS, { can_recognize: false });
    await fixture.whenStable();
    controlNamed('Recognise').click();
    expect(options()).toEqual(['Recognise']); // greyed, so it stays
  });

  it('has no menu where there is nothing to choose', async () => {
    const { openMenu } = await open({ features: [] });
    expect(openMenu).toThrow();
  });
});
