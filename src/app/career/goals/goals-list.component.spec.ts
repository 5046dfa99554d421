import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { answer, provideServer, provideTexts, refuse, textOf } from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { GoalsListComponent } from './goals-list.component';
import { goalReply } from './testing/goal-replies';

describe('GoalsListComponent', () => {
  async function open() {
    const cards = { provide: TILE_CARDS_LOADER, useValue: async () => ({}) };
    TestBed.configureTestingModule({
      providers: [provideRouter([]), provideServer(), provideTexts(), cards],
    });
    const fixture = TestBed.createComponent(GoalsListComponent);
    await fixture.whenStable();
    return async () => {
      await fixture.whenStable();
      return [...fixture.nativeElement.querySelectorAll('h2')].map(textOf);
    };
  }

  it('shows the goals by their status, without groups that have none', async () => {
    const headings = await open();
    expect(await headings()).toEqual(['Awaiting sign off', 'In progress', 'Completed']);
    answer('/v1/lxp/goals', {
      results: ['COMPLETE', 'NOT STARTED'].map((value, id) =>
        goalReply({ id, status: { label: 'Status', value } }),
      ),
    });
    expect(await headings()).toEqual(['Awaiting sign off', 'Completed']);
  });

  it('tells a failure from having no goals', async () => {
    const headings = await open();
    refuse('/v1/lxp/goals');
    expect(await headings()).toEqual(['An error has occurred']);
  });
});
