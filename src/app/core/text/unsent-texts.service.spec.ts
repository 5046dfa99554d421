import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NEVER } from 'rxjs';
import { SessionService } from '../auth/session.service';
import { Sending } from '../requests/sending';
import { Drafts } from './drafts';
import { UnsentTextsService } from './unsent-texts.service';

@Component({ template: '<input value="Terrace" /><input type="date" /><textarea>Two late tables</textarea>' })
class ReportComponent {
  private readonly sending = new Sending();

  constructor() {
    inject(UnsentTextsService).watch(() => !this.sending.isSending());
    this.sending.send(NEVER);
  }
}

describe('UnsentTextsService', () => {
  it.each([
    {
      end: 'nobody was asked',
      next: 'ana@hotel.example',
      text: 'Half a comment\n\nTerrace\n\nTwo late tables',
    },
    { end: 'nobody was asked', next: 'bo@hotel.example', text: null },
    { end: 'the user has given them up', next: 'ana@hotel.example', text: null },
  ])('gives $next "$text" back when $end before the session ended', async ({ end, next, text }) => {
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
    const endSession = async () => TestBed.inject(SessionService).renew();
    await (end === 'nobody was asked' ? endSession() : texts.giveUp(endSession));
    expect([texts.takeLost(next), texts.takeLost(next)]).toEqual([text, null]);
  });
});
