import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SessionService } from '../auth/session.service';
import { Drafts } from './drafts';
import { UnsentTextsService } from './unsent-texts.service';

@Component({
  template: `
    <input value="Terrace" />
    <input type="date" />
    <input readonly value="One of a list" />
    <textarea>Two late tables</textarea>
  `,
})
class ReportComponent {
  constructor() {
    inject(UnsentTextsService).watch(() => true);
  }
}

function show(isVisible: boolean): void {
  vi.spyOn(document, 'hidden', 'get').mockReturnValue(!isVisible);
  document.dispatchEvent(new Event('visibilitychange'));
}

const endSession = async () => TestBed.inject(SessionService).renew();

async function startWithOldSignIn(): Promise<void> {
  TestBed.resetTestingModule();
  TestBed.inject(UnsentTextsService);
  await endSession();
  localStorage.clear(); // as every sign-out does
}

describe('UnsentTextsService', () => {
  it.each([
    { event: 'their session ended unasked', happen: endSession, isBack: true },
    { event: 'the phone ended the app in the background', happen: async () => show(false), isBack: true },
    {
      event: 'the phone ended the app, which had loaded their record anew in the background',
      happen: async () => (
        show(false),
        void TestBed.inject(UnsentTextsService).takeLost('ana@hotel.example')
      ),
      isBack: true,
    },
    {
      event: 'the phone ended the app and their sign-in ran out',
      happen: () => (show(false), startWithOldSignIn()),
      isBack: true,
    },
    { event: 'they came back to the app', happen: async () => [false, true].forEach(show), isBack: false },
    {
      event: 'they had given it up',
      happen: () => TestBed.inject(UnsentTextsService).giveUp(endSession),
      isBack: false,
    },
  ])('gives back what somebody had typed, and only to them, after $event: $isBack', async (row) => {
    vi.stubGlobal('Capacitor', { getPlatform: () => 'ios' });
    const texts = TestBed.inject(UnsentTextsService);
    const drafts = TestBed.runInInjectionContext(
      () =>
        new Drafts(
          () => ({ text: '' }),
          (draft) => draft.text,
        ),
    );
    drafts.get('comment').text = 'Half a comment';
    TestBed.createComponent(ReportComponent);
    texts.takeLost('ana@hotel.example');
    await row.happen();
    const text = row.isBack ? 'Half a comment\n\nTerrace\n\nTwo late tables' : undefined;
    const people = ['bo', 'ana', 'ana'].map((name) => texts.takeLost(`${name}@hotel.example`));
    expect(people).toEqual([undefined, text, undefined]);
  });
});
