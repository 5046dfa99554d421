import { ApplicationRef, inputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { SearchService } from '@app/company';
import { SessionService, UnsentTextsService } from '@app/core';
import {
  answer,
  controlNamed,
  press,
  provideServer,
  provideTexts,
  refuse,
  textOf,
  toasts,
  write,
} from '@app/core/testing';
import { SEARCH_SERVICE_TOKEN } from '@app/ui';
import { GoalDetailsComponent } from './goal-details.component';
import { GoalReply } from './goal.mapper';
import { checkin, goalReply, objectiveReply, taskReply } from './testing/goal-replies';

const GOAL = '/v1/lxp/goals/7';
const NOT_STARTED = { label: 'Not started', value: 'NOT STARTED' };

async function open(reply: Partial<GoalReply>, id = signal(7)) {
  TestBed.configureTestingModule({
    providers: [
      provideRouter([]),
      provideServer(),
      provideTexts(),
      { provide: SEARCH_SERVICE_TOKEN, useExisting: SearchService },
    ],
  });
  const fixture = TestBed.createComponent(GoalDetailsComponent, { bindings: [inputBinding('id', id)] });
  await fixture.whenStable();
  answer(GOAL, goalReply(reply));
  answer(
    '/check-in-values',
    [0, 50, 100].map((value) => ({ id: value + 1, title: `${value} of 100`, value })),
  );
  await fixture.whenStable();
  return async (selector: string) => {
    await fixture.whenStable();
    return [...document.querySelectorAll(selector)].map(textOf);
  };
}

const dialog = async () => vi.waitFor(() => controlNamed('Cancel').closest('[role=dialog]')!);

describe('The page of a goal', () => {
  it.each([
    { objectives: [33.4, 33.3, 33.3], tasks: [100], errors: [] },
    { objectives: [50, 40], tasks: [100], errors: ['Objective weightings do not add up to 100%'] },
    {
      objectives: [100],
      tasks: [90],
      errors: ['Task weightings of some objectives do not add up to 100%'],
    },
    { objectives: [50, 40], tasks: [90], weighting_enabled: false, errors: [] },
    { objectives: [50, 40], tasks: [90], status: undefined, errors: [] },
  ])('lets $objectives with tasks of $tasks be signed off unless $errors', async (goal) => {
    const { objectives, tasks, errors, weighting_enabled = true } = goal;
    const texts = await open({
      weighting_enabled,
      ...('status' in goal ? {} : { status: NOT_STARTED }),
      categories: objectives.map((weighting, id) =>
        objectiveReply({ id, weighting, tasks: tasks.map((weighting) => taskReply({ weighting })) }),
      ),
    });
    await press('Sign off');
    expect(await texts('orvel-info-panel')).toEqual(errors);
    if (errors.length) return;
    await dialog();
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(true);
    await press('Yes');
    answer(`${GOAL}/signoff`, goalReply());
    expect(navigate).toHaveBeenCalledExactlyOnceWith('/career/goals');
  });

  it('stays at the goal that is open by the time another one is signed off', async () => {
    const id = signal(7);
    await open({ status: NOT_STARTED, categories: [] }, id);
    await press('Sign off');
    await dialog();
    const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl');
    await press('Yes');
    id.set(8);
    await TestBed.inject(ApplicationRef).whenStable();
    answer(`${GOAL}/signoff`, goalReply());
    expect(navigate).not.toHaveBeenCalled();
  });

  async function addObjective(title: string) {
    await press('Add objective');
    await write('Name of objective', title, await dialog());
    await write('Description', 'Six tables');
    await press('Create');
  }

  it('gives back what was typed when it could not be stored', async () => {
    const texts = await open({ status: NOT_STARTED });
    await addObjective('Lead');
    refuse(`${GOAL}/categories`);
    expect(toasts()).toEqual(['goal.error.add-objective']);
    await dialog();
    expect(controlNamed<HTMLInputElement>('Name of objective').value).toBe('Lead');
    await press('Create');
    answer(`${GOAL}/categories`, objectiveReply({ title: 'Lead' }));
    expect(await texts('orvel-custom-accordion .title')).toEqual(['Lead']);
  });

  it('gives it back after the next sign-in when the session ended before there was an answer', async () => {
    await open({ status: NOT_STARTED });
    const texts = TestBed.inject(UnsentTextsService);
    texts.takeLost('ana@hotel.example');
    await addObjective('Lead');
    TestBed.inject(SessionService).renew();
    expect(texts.takeLost('ana@hotel.example')).toBe('Lead\n\nSix tables');
  });

  it('gives it back for the goal that it was typed for, also from the page of another', async () => {
    const id = signal(7);
    const texts = await open({ status: NOT_STARTED }, id);
    await addObjective('Lead');
    id.set(8);
    await TestBed.inject(ApplicationRef).whenStable();
    answer('/v1/lxp/goals/8', goalReply({ id: 8, status: NOT_STARTED }));
    refuse(`${GOAL}/categories`);
    await dialog();
    await press('Create');
    answer(`${GOAL}/categories`, objectiveReply({ title: 'Lead' }));
    expect(toasts()).toEqual(['goal.error.add-objective']);
    expect(await texts('orvel-custom-accordion .title')).toEqual([]);
  });

  it('stores what was corrected since a try that nobody could look after', async () => {
    const texts = await open({ status: NOT_STARTED });
    await addObjective('Lead');
    refuse(`${GOAL}/categories`, 0);
    refuse(GOAL, 0);
    await write('Name of objective', 'Host', await dialog());
    await write('Description', 'Eight tables');
    await press('Create');
    answer(
      GOAL,
      goalReply({
        status: NOT_STARTED,
        categories: [objectiveReply({ title: 'Lead', description: 'Six tables' })],
      }),
    );
    answer(`${GOAL}/categories/11`, objectiveReply({ title: 'Host', description: 'Eight tables' }));
    expect(await texts('orvel-custom-accordion .title')).toEqual(['Host']);
  });

  it('takes away an objective that is deleted although the answer got lost', async () => {
    const texts = await open({ status: NOT_STARTED, categories: [objectiveReply()] });
    await press('Delete: Run the section');
    await dialog();
    await press('Delete');
    refuse(`${GOAL}/categories/11`, 0);
    answer(GOAL, goalReply({ status: NOT_STARTED }));
    expect(await texts('orvel-custom-accordion .title')).toEqual([]);
    expect(toasts()).toEqual([]);
  });

  it('finds an objective whose answer got lost', async () => {
    const texts = await open({
      status: NOT_STARTED,
      categories: [objectiveReply({ id: 1, title: 'Serve' })],
    });
    await addObjective('Lead');
    refuse(`${GOAL}/categories`, 0);
    answer(
      GOAL,
      goalReply({
        status: NOT_STARTED,
        categories: ['Serve', 'Lead'].map((title, index) =>
          objectiveReply({ id: index + 1, title, description: 'Six tables' }),
        ),
      }),
    );
    expect(await texts('orvel-custom-accordion .title')).toEqual(['Serve', 'Lead']);
    expect(toasts()).toEqual([]);
  });

  it('puts objectives back whose new order could not be stored', async () => {
    const categories = ['Serve', 'Lead'].map((title, index) => objectiveReply({ id: index + 1, title }));
    const texts = await open({ status: NOT_STARTED, categories });
    const order = () => texts('orvel-custom-accordion .title');
    const move = controlNamed('Move: Lead, 2');
    move.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowUp', bubbles: true }));
    expect(await order()).toEqual(['Lead', 'Serve']);
    refuse(`${GOAL}/categories/2`);
    expect(await order()).toEqual(['Serve', 'Lead']);
    answer(GOAL, goalReply({ status: NOT_STARTED, categories })); // perhaps some of it was stored
  });

  it('keeps the reviewer whom the service knows of', async () => {
    await open({});
    const reviewer = controlNamed<HTMLInputElement>('Reviewer');
    for (const expected of ['Jonas', 'Amara']) {
      await press('Reviewer');
      await press('Amara');
      if (expected === 'Jonas') refuse(`${GOAL}/reviewer`);
      else answer(`${GOAL}/reviewer`, {});
      await vi.waitFor(() => expect(reviewer.value).toBe(expected));
    }
  });

  it('counts chosen progress at once, and opens one check-in after the other', async () => {
    const goal = (isLocked: boolean) => {
      const checkins = [checkin(1, 100, isLocked), checkin(2, 50)];
      const tasks = [taskReply({ checkins }), taskReply({ id: 22, title: 'Close the till' })];
      return goalReply({ categories: [objectiveReply({ tasks })] });
    };
    const texts = await open(goal(false));
    const isClosed = () => controlNamed<HTMLButtonElement>('Save progress').disabled;
    await press('1 objective Month 2');
    expect([await texts('.percentage'), isClosed()]).toEqual([['50%'], true]);

    await press('1 objective Month 1');
    await press('2 tasks Run the section');
    await press('Brief the team');
    await press('50 of 100');
    expect([await texts('.percentage'), isClosed()]).toEqual([['25%'], false]);
    const isUnsaved = () => TestBed.inject(UnsentTextsService).areThere();
    expect(isUnsaved()).toBe(true);

    vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(false); // asked first, the user stays
    await press('Sign off');
    await dialog();
    await press('Yes');
    answer(`${GOAL}/signoff`, goal(false));
    expect([await texts('.percentage'), isUnsaved()]).toEqual([['25%'], true]);

    await press('Lock progress');
    await dialog();
    await press('Yes, lock');
    answer(`${GOAL}/checkin`, goal(true));
    expect([await texts('.value'), isClosed()]).toEqual([['100 of 100', '0 of 100'], false]);
    expect(isUnsaved()).toBe(false);
  });
});
