import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter, withComponentInputBinding } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { answer, press, provideServer, provideTexts, refuse, textOf, useFeatures } from '@app/core/testing';
import { careerRoutes } from '../career.routes';
import { CareerTreeItem } from './career-map.models';
import { TreeComponent } from './tree.component';

const MAPS = '/v1/lxp/career-maps';

/** The roles by the levels that they stand on, in the order of the service. */
const wayThrough = (name: string, ...roles: [level: number, row: number, name: string][]) => ({
  id: name.charCodeAt(0),
  name,
  path_items: roles.map(([level, row, role], id) => ({
    level,
    row,
    job_role: { id, name: role, favourite: false, has_vacancy: false },
  })),
});

const KITCHEN = {
  id: 1,
  name: 'Kitchen',
  career_paths: [
    wayThrough('To the pass', [10, 1, 'Chef'], [2, 2, 'Fish'], [1, 1, 'Commis'], [2, 1, 'Bread (cold)']),
    wayThrough('Nowhere'),
  ],
};
const BAR = { id: 2, name: 'Bar', career_paths: [] };

describe('The career map', () => {
  async function open(width = 1440) {
    vi.stubGlobal('innerWidth', width);
    TestBed.configureTestingModule({
      providers: [
        provideRouter([{ path: 'career', children: careerRoutes }], withComponentInputBinding()),
        provideServer(),
        provideTexts(),
      ],
    });
    useFeatures('careerMap');
    const harness = await RouterTestingHarness.create('/career/career-mapping');
    const texts = async (selector: string) => {
      await harness.fixture.whenStable();
      return [...harness.routeNativeElement!.querySelectorAll(selector)].map(textOf);
    };
    return texts;
  }

  it('puts levels and rows in order, and leaves out ways without roles', async () => {
    const texts = await open();
    answer(MAPS, { results: [KITCHEN, BAR] });
    expect(await texts('section h2')).toEqual(['To the pass']);
    expect(await texts('orvel-tree ul')).toEqual(['Commis', 'Bread (cold)Fish', 'Chef']);
    await press('Bar');
    expect(await texts('h1, section h2')).toEqual(['Career']);
  });

  it('begins on a phone with the list, and comes back from a role to the map that was open', async () => {
    const texts = await open(375);
    TestBed.inject(Router).setUpLocationChangeListener();
    vi.spyOn(history, 'length', 'get').mockReturnValue(3);
    answer(MAPS, { results: [KITCHEN, BAR] });
    expect(await texts('h1, section h2')).toEqual(['Career']);
    await press('Kitchen');
    expect(await texts('h1, section h2')).toEqual(['Kitchen', 'To the pass']);
    await press('Back');
    expect(await texts('h1, section h2')).toEqual(['Career']);

    await press('Kitchen');
    await press('Bread (cold)');
    answer('/v1/lxp/job-roles/3', { id: 3, name: 'Bread', title: 'Bread' });
    expect(await texts('h1')).toEqual(['Bread']);
    await press('Back');
    await vi.waitFor(() => answer(MAPS, { results: [KITCHEN, BAR] }));
    expect(await texts('h1, section h2')).toEqual(['Kitchen', 'To the pass']);
  });

  it('comes back to the map that it had opened itself, also when the window is narrow by then', async () => {
    const texts = await open();
    TestBed.inject(Router).setUpLocationChangeListener();
    vi.spyOn(history, 'length', 'get').mockReturnValue(3);
    answer(MAPS, { results: [KITCHEN, BAR] });
    await texts('h1');
    await press('Chef');
    answer('/v1/lxp/job-roles/0', { id: 0, name: 'Chef', title: 'Chef' });
    await texts('h1');
    vi.stubGlobal('innerWidth', 375);
    window.dispatchEvent(new Event('resize'));
    await press('Back');
    await vi.waitFor(() => answer(MAPS, { results: [KITCHEN, BAR] }));
    expect(await texts('h1')).toEqual(['Kitchen']);
  });

  it('tells a failure from having no maps', async () => {
    const texts = await open();
    refuse(MAPS);
    expect(await texts('h2')).toEqual(['An error has occurred']);
    await press('Try again');
    answer(MAPS, { results: [] });
    expect(await texts('h2')).toEqual(['Get started on your career path']);
  });
});

it.each([
  { roles: [1, 1], lines: ['next', ''] },
  { roles: [2, 3], lines: ['', 'previous'] },
  { roles: [3, 3], lines: ['next', ''] },
  { roles: [1, 3, 2], lines: ['', 'previous next', ''] },
])('Between levels of $roles roles, one joins them: $lines', async ({ roles, lines }) => {
  TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
  const treeData = roles.map((length, index) => ({
    index,
    treeLevelItems: Array.from({ length }, (_, id): CareerTreeItem => {
      return { id, label: 'Chef', favourite: false, hasVacancy: false, imageUrl: '' };
    }),
  }));
  const fixture = TestBed.createComponent(TreeComponent, {
    bindings: [inputBinding('treeData', () => treeData)],
  });
  await fixture.whenStable();
  const levels: Element[] = [...fixture.nativeElement.querySelectorAll('ul')];
  expect(levels.map(({ className }) => className.replaceAll('joins-', ''))).toEqual(lines);
});
