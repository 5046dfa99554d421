import { Type, inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { answer, controlNamed, provideServer, provideTexts, refuse, toasts } from '@app/core/testing';
import { reviewsReply } from '../testing';
import { ReviewListComponent } from './review-list.component';
import { ReviewsRoomComponent } from './reviews-room.component';

const TIMELINE = '/v1/eng/reviews/timeline?page=1';
const RECEIVED = '/v1/eng/employees/7/reviews/received?page=1';

describe('Reviews', () => {
  async function open(component: Type<unknown>, inputs: Record<string, unknown> = {}) {
    TestBed.configureTestingModule({ providers: [provideRouter([]), provideServer(), provideTexts()] });
    const bindings = Object.entries(inputs).map(([name, value]) => inputBinding(name, () => value));
    const fixture = TestBed.createComponent(component, { bindings });
    await fixture.whenStable();
    return { fixture, page: fixture.nativeElement as HTMLElement };
  }

  it('say in the feed that they could not be loaded, and leave out only what cannot be read', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    const { fixture, page } = await open(ReviewsRoomComponent);
    refuse(TIMELINE);
    await fixture.whenStable();
    expect(toasts()).toEqual(['review.error']);
    controlNamed('Try again', page).click();
    answer(TIMELINE, reviewsReply([{ employee_rated: undefined }, { id: 4 }]));
    await fixture.whenStable();
    expect(page.querySelectorAll('orvel-review')).toHaveLength(1);
  });

  it('take a like in the drawer of a profile, which their list shows too', async () => {
    const { fixture, page } = await open(ReviewListComponent, {
      userInfo: { id: 7 },
      reviewId: 3,
    });
    answer(
      RECEIVED,
      reviewsReply([
        { id: 2, user_creator: null },
        { id: 3, comment: 'The last table' },
      ]),
    );
    await fixture.whenStable();
    expect([...page.querySelectorAll('li')].map((row) => row.querySelectorAll('h3').length)).toEqual([0, 1]);
    const drawer = page.querySelector('orvel-drawer')!;
    expect(drawer.textContent).toContain('The last table');
    controlNamed('4 Likes', drawer).click();
    refuse('/v1/eng/reviews/3/add_like');
    expect(toasts()).toEqual(['common.error']);
    controlNamed('4 Likes', drawer).click();
    refuse('/v1/eng/reviews/3/add_like', 0); // it has arrived all the same
    answer(TIMELINE, reviewsReply([{ id: 3, likes_count: 5, current_user_like: true }]));
    await fixture.whenStable();
    controlNamed('5 Likes', drawer).click();
    answer('/v1/eng/reviews/3/remove_like', { likes_count: 4 });
    await fixture.whenStable();
    expect(controlNamed('4 Likes', drawer).ariaPressed).toBe('false');
  });

  it('are missing from the profile of somebody without any', async () => {
    const { fixture, page } = await open(ReviewListComponent, { userInfo: { id: 7 } });
    expect(page.textContent).not.toContain('No reviews yet!');
    answer(RECEIVED, reviewsReply([]));
    await fixture.whenStable();
    expect(page.textContent).toContain('No reviews yet!');
    expect(page.querySelector('orvel-pill')).toBeNull();
  });
});
