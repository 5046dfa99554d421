/*
 * Runs the compliance service against a fake server, with the real mappers behind it. The cases
 * cover grouping and order, one reply failing to make sense, an awkward identifier, an empty list
 * and refused requests. Most go through getTiles, which answers both requests and returns the
 * tiles that arrived.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideServer, provideTexts, refuse, useSettings } from '@app/core/testing';
import { Tile } from '@app/tiles';
import { ComplianceService } from './compliance.service';

/**
 * Its route already has a query, so the provider must be joined with an ampersand, as BAR_URL
 * shows. The routes of the others have none and take a question mark.
 */
const BAR = { LocationId: 9, LocationName: 'Bar', LocalDashboardRoute: '/locations/9?tab=updates' };
/**
 * On an ordinary object this key would reach the prototype instead of making an entry, and the
 * location would be lost from the count.
 */
const CELLAR = { LocationId: '__proto__', LocationName: 'Cellar', LocalDashboardRoute: '/locations/3' };
const KITCHEN = { LocationId: 2, LocationName: 'Kitchen', LocalDashboardRoute: '/locations/2' };

const BAR_URL = 'https://compliance.test/locations/9?tab=updates&issProvider=orvelos';

describe('ComplianceService', () => {
  useSettings({ complianceApiEndpoint: '/compliance', visitComplianceUrl: 'https://compliance.test' });

  /** The compliance tiles of the required list. */
  function getTiles(overview: object, procedureUpdates: object): Tile[] {
    // Configured anew in each call, so a test can call this helper just once before the test bed
    // is reset.
    TestBed.configureTestingModule({
      providers: [provideServer(), provideTexts()],
    });
    const server = TestBed.inject(HttpTestingController);
    // Stays empty if the stream fails, since the error callback swallows the failure. A test that
    // expects tiles then fails on its own comparison.
    let tiles: Tile[] = [];
    TestBed.inject(ComplianceService)
      .getRequiredTiles()
      .subscribe({ next: (required) => (tiles = required), error: () => undefined });
    // Both requests must be open already, as forkJoin subscribes to its sources together. A flush
    // answers at once, so the tiles are there when the function returns.
    server.expectOne('/compliance/OrvelPavo/overview-details').flush(overview);
    server.expectOne('/compliance/OrvelPavo/procedure-updates').flush(procedureUpdates);
    return tiles;
  }

  it("shows today's tasks, then the updates of procedures by location", () => {
    const overview = { DailyScheduleRoute: '/today', CompliancePercent: 60, AssignedOpenDeviationCount: 2 };
    // Bar comes first in the reply, yet Kitchen is expected first because 2 sorts before 9. Bar is
    // listed twice, hence 2 updates there and 3 in all.
    expect(getTiles(overview, { ProcedureUpdates: [BAR, KITCHEN, BAR] })).toEqual([
      {
        id: 0,
        type: 'daily-checks',
        title: "Today's tasks",
        url: 'https://compliance.test/today?issProvider=orvelos',
        completedPercentage: 60,
        assignedOpenDeviationCount: 2,
      },
      {
        id: 1,
        type: 'compliance-sop',
        title: 'Procedures',
        complianceLocations: [
          { name: 'Kitchen', url: 'https://compliance.test/locations/2?issProvider=orvelos', updates: 1 },
          { name: 'Bar', url: BAR_URL, updates: 2 },
        ],
        totalComplianceUpdates: 3,
      },
    ]);
  });

  // The overview reply is an empty object without a route. It must cost no more than its own tile:
  // the procedures still arrive, with the address of their one location on the tile.
  it('leads straight to the only location, also when the other reply makes no sense', () => {
    expect(getTiles({}, { ProcedureUpdates: [BAR, BAR] })).toMatchObject([
      { url: BAR_URL, totalComplianceUpdates: 2 },
    ]);
  });

  it('counts a location whose identifier means something to objects', () => {
    expect(getTiles({}, { ProcedureUpdates: [CELLAR] })).toMatchObject([
      { complianceLocations: [{ name: 'Cellar', updates: 1 }] },
    ]);
  });

  it('leaves the procedures out while none has changed', () => {
    // The mapper still builds a tile with a total of 0; the service is what drops it.
    expect(getTiles({ DailyScheduleRoute: '/today' }, { ProcedureUpdates: [] })).toMatchObject([{ id: 0 }]);
  });

  it('has nothing to do, and no failure to tell of, for employees whom the service does not know', () => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    // Records the values and the end in order. One empty list followed by the end shows that the
    // refusals neither failed the stream nor kept it from emitting.
    const events: unknown[] = [];
    TestBed.inject(ComplianceService)
      .getRequiredTiles()
      .subscribe({ next: (tiles) => events.push(tiles), complete: () => events.push('end') });
    refuse('/compliance/OrvelPavo/overview-details', 403);
    refuse('/compliance/OrvelPavo/procedure-updates', 404);
    expect(events).toEqual([[], 'end']);
  });
});
