import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { UserInfo, UserService } from '@app/core';
import {
  answer,
  controlNamed,
  provideServer,
  provideTexts,
  refuse,
  toasts,
  writeInto,
} from '@app/core/testing';
import { of } from 'rxjs';
import { recognitionReply, recognitionsReply } from '../testing';
import { RecognitionReply } from './recognition-details.mapper';
import { RecognitionRoomComponent } from './recognition-room.component';
import { RecognitionService } from './recognition.service';

const TIMELINE = '/v1/eng/recognitions/timeline?page=1';
/** Asked before and after an answer: only the recognised may answer. */
const RECEIVED = '/v1/eng/employees/7/recognitions/received?page=1';
const MEI = { id: 7, name: 'Mei Tanaka', initials: 'MT', recognitionsCount: 1 } as UserInfo;

describe('RecognitionRoomComponent', () => {
  async function open(recognitions: RecognitionReply[]) {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
    Object.assign(TestBed.inject(UserService), { currentUser$: of(MEI) });
    const fixture = TestBed.createComponent(RecognitionRoomComponent);
    await fixture.whenStable();
    answer(TIMELINE, recognitionsReply(recognitions));
    await fixture.whenStable();
    const page: HTMLElement = fixture.nativeElement;
    const cards = [...page.querySelectorAll<HTMLElement>('orvel-recognition-post')];
    const likes = () => cards.map((card) => card.querySelector('orvel-vote-button')!.textContent.trim());
    return { fixture, page, cards, likes };
  }

  it('counts a like of a group, not of the colleague with the same number, and lets a failed one be tried again', async () => {
    const { fixture, cards, likes } = await open([
      recognitionReply({ id: 5 }),
      recognitionReply({ id: 5, group_name: 'Terrace', employees_recognized: [] }),
    ]);
    const path = '/v1/eng/groupal_recognitions/5/add_like';
    controlNamed('2 Likes', cards[1]).click();
    refuse(path);
    expect(toasts()).toEqual(['common.error']);
    controlNamed('2 Likes', cards[1]).click();
    answer(path, { likes_count: 9 });
    await fixture.whenStable();
    expect(likes()).toEqual(['2 Likes', '9 Likes']);
  });

  it('keeps an answer that could not be sent, also when it was closed by then', async () => {
    const { fixture, page } = await open([recognitionReply()]);
    const path = '/v1/eng/internal_recognitions/5/response';
    writeInto(page.querySelector('input')!, 'My pleasure');
    controlNamed('Send', page).click();
    answer(RECEIVED, recognitionsReply([recognitionReply()]));
    refuse(path);
    await fixture.whenStable();
    expect(toasts()).toEqual(['common.error']);
    expect(page.querySelector('input')!.value).toBe('My pleasure');
    controlNamed('Send', page).click();
    fixture.destroy();
    refuse(RECEIVED); // nobody can tell whether there is another answer
    refuse(path);

    const other = TestBed.createComponent(RecognitionRoomComponent);
    const otherPage: HTMLElement = other.nativeElement;
    await other.whenStable();
    answer(TIMELINE, recognitionsReply([recognitionReply()]));
    await other.whenStable();
    expect(otherPage.querySelector('input')!.value).toBe('My pleasure');
    controlNamed('Send', otherPage).click();
    answer(RECEIVED, recognitionsReply([recognitionReply()]));
    refuse(path, 0); // only the answer has got lost
    const response = { message: 'My pleasure', created_at: '2026-10-12T10:00:00Z' };
    answer(RECEIVED, recognitionsReply([recognitionReply({ response })]));
    await other.whenStable();
    expect(otherPage.querySelector('input')).toBeNull();
    expect(otherPage.textContent).toContain('My pleasure');
  });

  it('shows an answer from elsewhere before another one replaces it', async () => {
    const { fixture, page } = await open([recognitionReply()]);
    writeInto(page.querySelector('input')!, 'My pleasure');
    const response = { message: 'Any time', created_at: '2026-10-12T10:00:00Z' };
    controlNamed('Send', page).click();
    answer(RECEIVED, recognitionsReply([recognitionReply({ response })]));
    await fixture.whenStable();
    expect(toasts()).toEqual(['recognition.already-replied']);
    expect(page.textContent).toContain('Any time');
    expect(page.querySelector('input')!.value).toBe('My pleasure');
    controlNamed('Send', page).click();
    answer(RECEIVED, recognitionsReply([recognitionReply({ response })]));
    answer('/v1/eng/internal_recognitions/5/response', null);
    await fixture.whenStable();
    expect(page.textContent).toContain('My pleasure');
  });

  it('keeps an answer being typed with its recognition while the user gives another', async () => {
    const { fixture, page } = await open([recognitionReply()]);
    writeInto(page.querySelector('input')!, 'My pleasure');
    TestBed.inject(RecognitionService).reportGiven();
    await fixture.whenStable();
    answer(TIMELINE, recognitionsReply([recognitionReply({ id: 6 }), recognitionReply()]));
    await fixture.whenStable();
    const texts = [...page.querySelectorAll('input')].map(({ value }) => value);
    expect(texts).toEqual(['', 'My pleasure']);
  });

  it.each([
    { case: 'the recognised', reply: {}, canAnswer: true },
    { case: 'a member of the group', reply: { group_name: 'Bar', can_reply: true }, canAnswer: true },
    { case: 'the recognised, when that is over', reply: { can_reply: false }, canAnswer: false },
    { case: 'somebody else', reply: { employee_recognized: { id: 8 } }, canAnswer: false },
    {
      case: 'whoever gave it',
      reply: { group_name: 'Bar', can_reply: true, employee_creator: { id: 7 } },
      canAnswer: false,
    },
  ])('has an answer of $case: $canAnswer', async ({ reply, canAnswer }) => {
    const { page } = await open([recognitionReply(reply)]);
    expect(!!page.querySelector('input')).toBe(canAnswer);
  });

  it('tells a failure from nobody having been thanked', async () => {
    const { fixture, page } = await open([]);
    expect(page.textContent).toContain('No recognitions yet!');
    const other = TestBed.createComponent(RecognitionRoomComponent);
    await other.whenStable();
    expect(other.nativeElement.textContent).not.toContain('No recognitions yet!');
    refuse(TIMELINE);
    await other.whenStable();
    expect(controlNamed('Try again', other.nativeElement)).toBeTruthy();
    fixture.destroy();
  });
});
