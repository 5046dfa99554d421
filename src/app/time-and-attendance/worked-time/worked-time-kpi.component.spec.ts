import { TestBed } from '@angular/core/testing';
import { answer, press, provideServer, provideTexts, refuse, textOf, useFeatures } from '@app/core/testing';
import { Subject } from 'rxjs';
import { EmployeeStatusService } from '../clocking/employee-status.service';
import { WorkedTimeKpiComponent } from './worked-time-kpi.component';

const PERIODS = [3, 4].map((month) => ({
  Id: month,
  StartDate: `2026-0${month}-01T00:00:00`,
  EndDate: `2026-0${month}-28T00:00:00`,
}));

describe('WorkedTimeKpiComponent', () => {
  async function open() {
    const reloads$ = new Subject<void>();
    TestBed.configureTestingModule({
      providers: [
        provideServer(),
        provideTexts(),
        { provide: EmployeeStatusService, useValue: { reloads$ } },
      ],
    });
    useFeatures('showExcessDefectTime');
    const fixture = TestBed.createComponent(WorkedTimeKpiComponent);
    const page: HTMLElement = fixture.nativeElement;
    await fixture.whenStable();
    return {
      page,
      reload: () => reloads$.next(),
      settle: () => fixture.whenStable(),
      figures: async () => {
        await fixture.whenStable();
        return [...page.querySelectorAll('orvel-kpi-tile')].map(textOf);
      },
    };
  }

  it('shows the figures of the last period that the operator shows, then those of a chosen one', async () => {
    const { figures, page, settle } = await open();
    expect(await figures()).toEqual(['Worked Time (H)--', 'Defect--']);
    answer('/PayrollIncidencesPeriods', PERIODS);
    expect(await figures()).toEqual(['', '']);
    answer('/WorkedTime?periodId=4', { TotalWorkedTime: 7200 });
    answer('/ExceedDefectTime?periodId=4', { TotalExceedDefectTime: -900 });
    expect(await figures()).toEqual(['Worked Time (H)2h 0min', 'Defect-0h 15min']);
    expect(page.querySelector('.kpi-tile--negative')?.textContent).toContain('Defect');

    page.querySelector('input')!.click();
    await settle();
    document.querySelector<HTMLElement>('[role=option]')!.click();
    expect(await figures()).toEqual(['Worked Time (H)2h 0min', 'Defect-0h 15min']);
    refuse('/WorkedTime?periodId=3');
    answer('/ExceedDefectTime?periodId=3', { TotalExceedDefectTime: 0 });
    expect(await figures()).toEqual(['Worked Time (H)--', 'Defect0h 0min']);
    expect(page.textContent).toContain('Could not be loaded: Worked Time (H)');
    await press('Try again');
    answer('/WorkedTime?periodId=3', { TotalWorkedTime: 3600 });
    expect(await figures()).toEqual(['Worked Time (H)1h 0min', 'Defect0h 0min']);
  });

  it('asks again with the page, also for periods that could not be had', async () => {
    const { figures, reload } = await open();
    refuse('/PayrollIncidencesPeriods');
    expect(await figures()).toEqual(['Worked Time (H)--', 'Defect--']);
    reload();
    answer('/PayrollIncidencesPeriods', PERIODS);
    await figures();
    answer('/WorkedTime?periodId=4', { TotalWorkedTime: 7200 });
    answer('/ExceedDefectTime?periodId=4', { TotalExceedDefectTime: -900 });
    reload();
    answer('/WorkedTime?periodId=4', { TotalWorkedTime: 9000 });
    answer('/ExceedDefectTime?periodId=4', { TotalExceedDefectTime: 900 });
    expect(await figures()).toEqual(['Worked Time (H)2h 30min', 'Defect0h 15min']);
  });
});
