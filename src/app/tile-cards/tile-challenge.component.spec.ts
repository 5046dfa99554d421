/*
 * Checks what a challenge shows and whether it opens, with the clock fixed at nine in the morning.
 * A helper renders the card and hands back its two texts and a way to tap it, which gives the
 * address or undefined.
 */
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideTexts } from '@app/core/testing';
import { AccessibilityIds, Tile } from '@app/tiles';
import { TileChallengeComponent } from './tile-challenge.component';

/**
 * Dates relative to 10 May 2030 in local time: today(0, 3) is midnight at the start of 13 May,
 * three days after today began.
 */
const today = (hour: number, days = 0) => new Date(2030, 4, 10 + days, hour);
const OPENS = '/leaderboards/challenges?challengeLeaderboardId=42';

describe('TileChallengeComponent', () => {
  async function show(fields: Partial<Tile>) {
    // Fakes the date alone. Timers stay real, so waiting for the card to settle still works.
    vi.useFakeTimers({ now: today(9), toFake: ['Date'] });
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    const tile: Tile = { id: 42, type: 'challenge', title: 'Quiz', imageUrl: '/quiz.svg', ...fields };
    const fixture = TestBed.createComponent(TileChallengeComponent, {
      bindings: [inputBinding('tile', () => tile)],
    });
    await fixture.whenStable();
    const card: HTMLElement = fixture.nativeElement;
    const textOf = (selector: string) =>
      card.querySelector(selector)?.textContent.replace(/\s+/g, ' ').trim();
    return {
      shown: [textOf('.thumbnail'), textOf('.foot')],
      tap: () => {
        card.querySelector<HTMLElement>(`[id="${AccessibilityIds.masterTileTrigger}"]`)!.click();
        return navigate.mock.lastCall?.[0];
      },
    };
  }

  // Days are counted from midnight and rounded: an end at 11:00 is 0 days away, one at 18:00 is
  // 0.75 and shows as 1. A start at exactly 09:00 counts as started, and a score of 0 still says
  // "Play now".
  it.each([
    { fields: { challengeEndDate: today(0, 3) }, shown: ['3 Days left', 'Play now'], opens: OPENS },
    { fields: { challengeEndDate: today(11), score: 0 }, shown: ['0 Days left', 'Play now'], opens: OPENS },
    {
      fields: { challengeEndDate: today(18), score: 120 },
      shown: ['1 Day left', 'Play again 120'],
      opens: OPENS,
    },
    { fields: { challengeEndDate: today(8) }, shown: ['', 'Play now'], opens: OPENS },
    { fields: { challengeStartDate: today(9) }, shown: ['', 'Play now'], opens: OPENS },
    {
      fields: { challengeStartDate: today(9, 1), challengeEndDate: today(0, 9) },
      shown: ['Available in 1 day', 'Unavailable'],
    },
    { fields: { challengeStartDate: today(12, 1), isLocked: true }, shown: ['', 'Unavailable'] },
  ])('shows $shown for $fields', async ({ fields, shown, opens }) => {
    const card = await show(fields);
    expect(card.shown).toEqual(shown);
    expect(card.tap()).toBe(opens);
  });

  it('opens with a tap once it has started, whatever it still shows', async () => {
    const { shown, tap } = await show({ challengeStartDate: today(10) });
    expect(shown).toContain('Unavailable');
    // Moving the clock changes no signal, so the label stays as it was; the tap has to read the
    // time itself.
    vi.setSystemTime(today(10));
    expect(tap()).toBe(OPENS);
  });
});
