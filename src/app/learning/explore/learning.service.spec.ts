/*
 * Checks two things about the learning service: that it sends nothing while the settings it needs
 * are off, and that details, launch and file of an item go to the matching addresses. HTTP is
 * replaced by a testing controller, so requests are only recorded.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideServer, provideTexts, useFeatures } from '@app/core/testing';
import { Observable } from 'rxjs';
import { LearningService } from './learning.service';

describe('LearningService', () => {
  let service: LearningService;
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    service = TestBed.inject(LearningService);
  });

  // `[[]]` means one answer that is an empty list, and `[]` means no answer at all. Curated
  // content is tried with each of its two settings alone, since it needs both.
  it.each([
    { asked: 'getLearnings', features: [], answers: [[]] },
    { asked: 'getTrendings', features: [], answers: [[]] },
    { asked: 'getJobRoleTrending', features: [], answers: [[]] },
    { asked: 'getRecommendedByTags', features: [], answers: [[]] },
    { asked: 'getZunoCuratedContent', features: ['bitesizeContent'], answers: [[]] },
    { asked: 'getZunoCuratedContent', features: ['zuno'], answers: [[]] },
    { asked: 'getLearning', features: [], answers: [] },
    { asked: 'getLearningResource', features: [], answers: [] },
  ] as const)('$asked sends nothing with $features', ({ asked, features, answers }) => {
    useFeatures(...features);
    const received: unknown[] = [];
    let hasEnded = false;
    const answer$: Observable<unknown> = service[asked](7);
    answer$.subscribe({
      next: (answer) => received.push(answer),
      complete: () => (hasEnded = true),
    });
    // Throws if a request is open. Nothing has to be awaited, since these observables end as soon
    // as they are subscribed to.
    TestBed.inject(HttpTestingController).verify();
    expect([received, hasEnded]).toEqual([answers, true]);
  });

  it.each([
    {
      isBitesize: false,
      item: '/v2/lxp/additional-learning/7',
      launch: '/v1/lxp/additional-learning/7/launch',
    },
    { isBitesize: true, item: '/v1/lxp/bitesize-content/7', launch: '/v1/lxp/bitesize-content/7/launch' },
  ])('opens and launches the same item, bitesize or not: $isBitesize', ({ isBitesize, item, launch }) => {
    useFeatures('zuno');
    service.getLearning(7, isBitesize).subscribe();
    service.getLearningResource(7, isBitesize).subscribe();
    service.getLearningMedia(7, isBitesize).subscribe();
    // Takes all open requests in the order in which they were sent.
    const requests = TestBed.inject(HttpTestingController).match(() => true);
    // The launch address is expected twice, for the resource and for its media. The "$" ties the
    // path to the end of the address, so the host does not matter and "/7" cannot match
    // "/7/launch".
    expect(requests.map(({ request }) => request.url)).toEqual(
      [item, launch, launch].map((path) => expect.stringMatching(`${path}$`)),
    );
  });
});
