/*
 * Renders single calendar rows and checks how their text ends and where a click on them leads.
 * Both tables of cases go through show(), which mounts the component, waits until it is stable and
 * hands back the button, its text and a spy on the output. A click is then looked for in the
 * router, the output and the drawer service.
 */
import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { provideTexts, textOf } from '@app/core/testing';
import { BadgeType } from '@app/ui';
import { firstValueFrom } from 'rxjs';
import { ShiftProposalDrawerService } from '../shift-proposals/shift-proposal-drawer.service';
import { CalendarTile } from './calendar-tile';
import { CalendarTileComponent } from './calendar-tile.component';

describe('CalendarTileComponent', () => {
  async function show(tile: CalendarTile, allowNavigation = false) {
    // The catch-all route accepts any address, so a navigation can finish without the real pages.
    TestBed.configureTestingModule({
      providers: [provideRouter([{ path: '**', children: [] }]), provideTexts()],
    });
    const selectedShift = vi.fn();
    const fixture = TestBed.createComponent(CalendarTileComponent, {
      bindings: [
        inputBinding('tile', () => tile),
        inputBinding('allowNavigation', () => allowNavigation),
        outputBinding('selectedShift', selectedShift),
      ],
    });
    await fixture.whenStable();
    const row: HTMLButtonElement = fixture.nativeElement.querySelector('button');
    return { fixture, row, selectedShift, text: textOf(row) };
  }

  // A pending proposal comes twice: while it is current its state is left out, and once it is not,
  // the row says "Pending".
  it.each<{ tile: CalendarTile; text: string }>([
    { tile: { type: 'assigned-shift', state: BadgeType.Assigned }, text: '' },
    { tile: { type: 'day-off' }, text: '' },
    { tile: { type: 'preference-shift', state: BadgeType.Rejected }, text: 'Rejected' },
    { tile: { type: 'shift-proposal', state: BadgeType.PendingShift, isCurrent: true }, text: '' },
    { tile: { type: 'shift-proposal', state: BadgeType.PendingShift, isCurrent: false }, text: 'Pending' },
    { tile: { type: 'shift-proposal', state: BadgeType.Unanswered }, text: 'Unanswered' },
    { tile: { type: 'holidays', state: BadgeType.MarkAsReviewed }, text: 'Mark as viewed' },
    { tile: { type: 'holidays', state: BadgeType.Viewed }, text: 'Viewed' },
  ])('ends $tile with "$text"', async ({ tile, text }) => {
    const shown = await show({ ...tile, weekDay: 'Tu', date: '05/03' });
    // trim() removes the blank that is left at the end where no state is expected.
    expect(shown.text).toBe(`Tu 05/03 ${text}`.trim());
  });

  // The holidays differ from the assigned shift above them by their acceptedState, which sends
  // them to the host although navigation is allowed.
  it.each<{ allowNavigation: boolean; tile: CalendarTile; leadsTo: string }>([
    { allowNavigation: true, tile: { type: 'assigned-shift' }, leadsTo: '/shifts-and-absences' },
    {
      allowNavigation: true,
      tile: { type: 'holidays', acceptedState: BadgeType.Accepted },
      leadsTo: 'the host',
    },
    { allowNavigation: true, tile: { type: 'shift-proposal' }, leadsTo: 'the host' },
    { allowNavigation: false, tile: { type: 'shift-proposal' }, leadsTo: 'the drawer' },
    { allowNavigation: false, tile: { type: 'absence' }, leadsTo: 'the host' },
  ])(
    'leads to $leadsTo from $tile when navigation is $allowNavigation',
    async ({ allowNavigation, tile, leadsTo }) => {
      const { fixture, row, selectedShift } = await show(tile, allowNavigation);
      row.click();
      // Navigation is asynchronous, so the router's URL can be trusted only after this wait.
      await fixture.whenStable();
      // The stream has to give a value on subscription even if no proposal was set, or the cases
      // that lead elsewhere would hang here.
      const proposal = await firstValueFrom(TestBed.inject(ShiftProposalDrawerService).shiftProposal$);
      const places = [
        TestBed.inject(Router).url,
        selectedShift.mock.calls.length && 'the host',
        proposal && 'the drawer',
      ];
      // An unused router stays at "/" and a spy without calls gives 0, so both drop out. A click
      // that led to two places at once would fail here.
      expect(places.filter((place) => place && place !== '/')).toEqual([leadsTo]);
    },
  );
});
