import { HttpErrorResponse, provideHttpClient } from '@angular/common/http';
import { inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import { ChatService } from '@app/chat';
import { SearchService } from '@app/company';
import { AppEventType, EventNotifierService, PushNotificationService, UserInfo } from '@app/core';
import { controlNamed, press, provideTexts, toasts, useFeatures } from '@app/core/testing';
import { GiveRecognitionService } from '@app/engagement';
import { LearningItemService } from '@app/learning';
import { ShiftProposalDrawerService } from '@app/time-and-attendance';
import { PanelsComponent } from './panels.component';

describe('PanelsComponent', () => {
  const userInfo = signal<UserInfo | null>(null);
  const userFailure = signal<unknown>(null);

  beforeEach(async () => {
    userInfo.set(null);
    userFailure.set(null);
    TestBed.configureTestingModule({
      imports: [PanelsComponent],
      providers: [provideHttpClient(), provideRouter([]), provideTexts()],
    });
    await TestBed.compileComponents(); // fetches what the component defers
  });

  async function showPanels() {
    const fixture = TestBed.createComponent(PanelsComponent, {
      bindings: [inputBinding('userInfo', userInfo), inputBinding('userFailure', userFailure)],
    });
    await fixture.whenStable();
    return fixture;
  }

  it('shows the search until the user closes it', async () => {
    const fixture = await showPanels();
    const page: HTMLElement = fixture.nativeElement;
    TestBed.inject(SearchService).openSearch();
    await fixture.whenStable();
    await press('Close', page);
    expect(page.querySelector('orvel-drawer')).toBeNull();
  });

  it('shows the chats until the user closes them', async () => {
    useFeatures('individualChat');
    userInfo.set({ id: 7 } as UserInfo);
    const fixture = await showPanels();
    const page: HTMLElement = fixture.nativeElement;
    TestBed.inject(ChatService).changeView('list');
    await fixture.whenStable();
    await press('Close', page);
    expect(page.querySelector('orvel-drawer')).toBeNull();
  });

  it.each([
    { event: 'a notification opens its screen', isSignedIn: true },
    { event: 'the user has signed out', isSignedIn: false },
  ])('closes what covers the page when $event', async ({ isSignedIn }) => {
    const fixture = await showPanels();
    const states = [
      TestBed.inject(ChatService).currentView$,
      TestBed.inject(SearchService).searchOpen$,
      TestBed.inject(GiveRecognitionService).recognitionUser$,
      TestBed.inject(ShiftProposalDrawerService).shiftProposal$,
      TestBed.inject(LearningItemService).initLearningItemData$,
    ];
    TestBed.inject(ChatService).changeView('list');
    TestBed.inject(SearchService).openSearch();
    TestBed.inject(GiveRecognitionService).recognizeUser({ id: 2 } as UserInfo);
    TestBed.inject(ShiftProposalDrawerService).shiftFinderProposal({ id: 3 });
    TestBed.inject(LearningItemService).initialDataSrc$.next({ id: 1, title: 'Wine' });

    if (isSignedIn) TestBed.inject(PushNotificationService).closeDrawers();
    else fixture.destroy();
    const values = await Promise.all(states.map((state) => firstValueFrom<unknown>(state)));
    expect(values).toEqual(['off', false, null, null, null]);
  });

  it('closes the new post, too, when a notification opens its screen', async () => {
    const fixture = await showPanels();
    const findDrawer = () => (fixture.nativeElement as HTMLElement).querySelector('orvel-post-drawer');
    TestBed.inject(EventNotifierService).emitEvent({ type: AppEventType.CreatePost });
    await fixture.whenStable();
    expect(findDrawer()).not.toBeNull();
    TestBed.inject(PushNotificationService).closeDrawers();
    await fixture.whenStable();
    expect(findDrawer()).toBeNull();
  });

  it('gives push and chat the user again only when it is another one', async () => {
    const push = vi.spyOn(TestBed.inject(PushNotificationService), 'initialize').mockResolvedValue();
    const chat = vi.spyOn(TestBed.inject(ChatService), 'init');
    useFeatures('individualChat');
    const fixture = await showPanels();
    const user = { id: 7, osId: 70, chatUserId: 'seven' } as UserInfo;
    const manager = { ...user, chatUserId: 'eight' };
    for (const loaded of [user, { ...user, remainingRecognitionsCount: 2 }, manager]) {
      userInfo.set(loaded);
      await fixture.whenStable();
    }
    expect(push.mock.calls).toEqual([[user], [manager]]);
    expect(chat.mock.calls).toEqual([[user], [manager]]);
  });

  it('starts chat as soon as the operator has it', async () => {
    const chat = vi.spyOn(TestBed.inject(ChatService), 'init');
    useFeatures();
    userInfo.set({ id: 7 } as UserInfo);
    const fixture = await showPanels();
    expect(chat).not.toHaveBeenCalled();
    useFeatures('individualChat');
    await fixture.whenStable();
    expect(chat).toHaveBeenCalledOnce();
  });

  it('asks what to do without a connection, one question until there is one or nobody is signed in', async () => {
    const fixture = await showPanels();
    for (const failure of [
      new HttpErrorResponse({ status: 0 }),
      null,
      new HttpErrorResponse({ status: 0 }),
    ]) {
      userFailure.set(failure);
      await fixture.whenStable();
    }
    const findDialogs = () => document.querySelectorAll('orvel-modal-no-connection-error');
    expect(findDialogs()).toHaveLength(1);

    vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
    controlNamed('Try again', findDialogs()[0]).click();
    expect(findDialogs()).toHaveLength(0);
    await vi.waitFor(() => expect(findDialogs()).toHaveLength(1));
    fixture.destroy();
    expect(findDialogs()).toHaveLength(0);
  });

  it.each([
    { failure: new HttpErrorResponse({ status: 500 }), messages: [] },
    {
      failure: new Error('No such operator'),
      messages: ['Error getting user information.<br>No such operator'],
    },
  ])('tells of $failure: $messages', async ({ failure, messages }) => {
    const fixture = await showPanels();
    userFailure.set(failure);
    await fixture.whenStable();
    expect(toasts()).toEqual(messages);
  });
});
