import { HttpTestingController } from '@angular/common/http/testing';
import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { SessionService } from '@app/core';
import { answer, controlNamed, provideServer, provideTexts, refuse, textOf } from '@app/core/testing';
import { Tile } from '@app/tiles';
import { StaffPermissions } from '../kiv-staff-types';
import { FinishedShiftComponent } from './finished-shift.component';
import { WorkedShiftDetailsDrawerComponent } from './worked-shift-details-drawer.component';
import { WorkedShiftDetailsService } from './worked-shift-details.service';

const PERMISSIONS = '/v5/api/StaffInfo/ActionsByEmployee';
const figuresOf = (day: string) =>
  `/v5/api/LabourCompliance/DailyCompliance?StartDate=${day}&EndDate=${day}`.replaceAll(' ', '%20');
const matesOf = (day: string) => `/v5/api/ShiftStaff/ColleaguesOnShift?date=${day}`.replaceAll(' ', '%20');
const [TUESDAY, WEDNESDAY] = ['Tue Mar 05 2024', 'Wed Mar 06 2024'];

const workedDay = (day: string): Tile => ({
  id: 0,
  type: 'kiv-staff-finished-shift',
  title: '',
  finishedShift: true,
  dueDate: new Date(day),
  shiftUnit: 'Terrace, Rooftop bar',
  clockins: '08:58 - ?',
});

describe('WorkedShiftDetailsDrawerComponent', () => {
  async function showDrawer() {
    TestBed.configureTestingModule({
      imports: [WorkedShiftDetailsDrawerComponent],
      providers: [provideRouter([]), provideServer(), provideTexts()],
    });
    await TestBed.compileComponents(); // fetches what the component defers
    const fixture = TestBed.createComponent(WorkedShiftDetailsDrawerComponent);
    const page: HTMLElement = fixture.nativeElement;
    return {
      page,
      text: async () => {
        await fixture.whenStable();
        return textOf(page);
      },
      open: async (day: string) => {
        const card = TestBed.createComponent(FinishedShiftComponent, {
          bindings: [inputBinding('tile', () => workedDay(day))],
        });
        await card.whenStable();
        card.nativeElement.querySelector('.details').click();
        await fixture.whenStable();
      },
    };
  }

  const colleague = (Name: string, Surname?: string) => ({
    Name,
    Surname,
    ShiftStart: '2024-03-05T08:00',
    ShiftEnd: '2024-03-05T16:00',
  });

  it('shows the day at once, then its figures and colleagues in the order of their shifts', async () => {
    const { open, page, text } = await showDrawer();
    await open(TUESDAY);
    expect(page.querySelector('h2')?.textContent).toBe('Tuesday 5 March, 2024');
    expect(await text()).toContain('Business unit: Terrace, Rooftop bar');
    answer(PERMISSIONS, [StaffPermissions.VIEW_COWORKER_SHIFT_MATES]);
    answer(figuresOf(TUESDAY), [
      { TotalComputableNetTime: 27_000, ContractedTime: 28_800, AccruedTime: 1800, DeficiencyExcess: -1800 },
    ]);
    answer(matesOf(TUESDAY), [
      { StartDate: '2024-03-05T14:00', Colleagues: [colleague('Carl', 'Diaz'), colleague('Dora')] },
      { StartDate: '2024-03-05T08:00', Colleagues: [colleague('Ana', 'Lopez')] },
    ]);
    expect(await text()).toContain(
      'Worked Time: 7h 30min Contracted Time: 8h 0min Accrued Time: 0h 30min Difference: -0h 30min',
    );
    expect(await text()).toMatch(/Ana Lopez.*Carl Diaz.*Unknown User/);
  });

  it('asks for no colleagues without the right to see them, and for the rights once', async () => {
    const { open } = await showDrawer();
    await open(TUESDAY);
    answer(PERMISSIONS, [StaffPermissions.SHIFTS]);
    await open(WEDNESDAY);
    const server = TestBed.inject(HttpTestingController);
    expect(server.match(({ url }) => /ActionsByEmployee|ColleaguesOnShift/.test(url))).toEqual([]);
  });

  it('shows under a day only what belongs to it', async () => {
    const { open, text } = await showDrawer();
    await open(TUESDAY);
    answer(PERMISSIONS, []);
    answer(figuresOf(TUESDAY), [{ ContractedTime: 28_800 }]);
    expect(await text()).toContain('8h 0min');
    await open(WEDNESDAY);
    expect(await text()).not.toContain('8h 0min');
    refuse(figuresOf(WEDNESDAY));
    expect(await text()).toContain('Contracted Time: Accrued Time:');
  });

  it('closes by its button, and with the session', async () => {
    const { open, page } = await showDrawer();
    const { shiftDetailsSignal } = TestBed.inject(WorkedShiftDetailsService);
    await open(TUESDAY);
    controlNamed('Back', page).click();
    expect(shiftDetailsSignal()).toBeNull();
    await open(TUESDAY);
    TestBed.inject(SessionService).renew();
    expect(shiftDetailsSignal()).toBeNull();
  });
});
