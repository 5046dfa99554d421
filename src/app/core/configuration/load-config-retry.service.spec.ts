import { TestBed } from '@angular/core/testing';
import { LoadConfigRetryInfo } from './configuration.models';
import { LoadConfigRetryService } from './load-config-retry.service';

describe('LoadConfigRetryService', () => {
  it('counts a failure again after ten minutes, and afresh when another product fails', async () => {
    vi.useFakeTimers({ toFake: ['Date'], now: 0 });
    const failures = TestBed.inject(LoadConfigRetryService);
    const records: (LoadConfigRetryInfo | null)[] = [];
    for (const [minute, product] of [0, 5, 12, 13].map((at) => [at, at === 13 ? 'B' : 'A'] as const)) {
      vi.setSystemTime(minute * 60_000);
      await failures.setLoadConfigRetryInfo(product);
      records.push(await failures.getLoadConfigRetryInfo());
    }
    const after12Minutes = new Date(12 * 60_000);
    expect(records).toEqual([
      { products: ['A'], retryCount: 3, timeStamp: new Date(0) },
      { products: ['A'], retryCount: 3, timeStamp: new Date(0) },
      { products: ['A'], retryCount: 2, timeStamp: after12Minutes },
      { products: ['A', 'B'], retryCount: 3, timeStamp: after12Minutes },
    ]);
  });

  it('loses none of the products that fail together', async () => {
    const failures = TestBed.inject(LoadConfigRetryService);
    await Promise.all(['A', 'B', 'C'].map((product) => failures.setLoadConfigRetryInfo(product)));
    expect((await failures.getLoadConfigRetryInfo())?.products).toEqual(['A', 'B', 'C']);
  });
});
