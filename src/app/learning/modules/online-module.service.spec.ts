import { TestBed } from '@angular/core/testing';
import { answer, provideServer } from '@app/core/testing';
import { OnlineModuleService } from './online-module.service';

describe('OnlineModuleService', () => {
  beforeEach(() => {
    vi.setSystemTime(new Date(2024, 4, 2, 10));
    TestBed.configureTestingModule({ providers: [provideServer()] });
  });

  it.each([
    { due_date: '2024-05-01T18:00', details: true, tile: true },
    { due_date: '2024-05-02T08:00', details: false, tile: true },
    { due_date: '2024-05-02T18:00', details: false, tile: false },
    { due_date: null, details: false, tile: false },
  ])('takes a module due $due_date for overdue: $details in details, $tile on a tile', (expected) => {
    const service = TestBed.inject(OnlineModuleService);
    const isOverdue: Record<string, boolean> = {};
    service.getOnlineModuleDetail(7).subscribe((module) => (isOverdue.details = module.isOverdue));
    answer('/v2/lxp/module/7', expected);
    service.getOnlineModuleTile(7).subscribe((module) => (isOverdue.tile = module.isOverdue));
    answer('/v2/lxp/module/7', expected);
    expect(expected).toMatchObject(isOverdue);
  });
});
