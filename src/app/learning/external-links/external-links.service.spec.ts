/*
 * Checks which links come out for each mix of products and failures. Both services are faked
 * through the testing controller, and each row says which products are on, which address is down
 * and which links remain.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideServer, provideTexts, useFeatures } from '@app/core/testing';
import { Tile } from '@app/tiles';
import { ExternalLinksService } from './external-links.service';

const LEARNING = '/v1/lxp/external-links';
const ENGAGEMENT = '/v1/eng/external_links';
const REPLIES = {
  [LEARNING]: {
    results: [{ id: 1, title: 'Rates', link: 'https://a.test', cover_url: 'c', image_url: 'i' }],
  },
  [ENGAGEMENT]: [{ title: 'Offers', url: 'https://b.test', favourite: false }],
};
const DOWN = { status: 500, statusText: 'Down' };
/**
 * `cover_url` wins over `image_url`, hence "c" and not "i".
 */
const RATES = { id: 1, title: 'Rates', link: 'https://a.test', imageUrl: 'c', type: 'external-link' };
/**
 * What the reply lacks is filled in: no id gives null and no image an empty string. A `favourite`
 * of false becomes null as well.
 */
const OFFERS = { id: null, title: 'Offers', link: 'https://b.test', imageUrl: '', isFavourite: null };

describe('ExternalLinksService', () => {
  it.each([
    { products: [], links: [] },
    { products: ['zuno'], links: [RATES] },
    { products: ['engagement'], links: [OFFERS] },
    { products: ['zuno', 'engagement'], links: [RATES, OFFERS] },
    { products: ['zuno', 'engagement'], down: ENGAGEMENT, links: [RATES] },
    { products: ['zuno', 'engagement'], down: LEARNING, links: [OFFERS] },
  ])('gives $links for $products with "$down" down', ({ products, down, links }) => {
    TestBed.configureTestingModule({
      providers: [provideServer(), provideTexts()],
    });
    useFeatures(...products);
    let result: Tile[] = [];
    let hasFailed = false;
    TestBed.inject(ExternalLinksService)
      .getAllExternalLinks()
      .subscribe({ next: (tiles) => (result = tiles), error: () => (hasFailed = true) });

    const requests = TestBed.inject(HttpTestingController).match(() => true);
    // One request for each product that is on, and both are out before either is answered.
    expect(requests).toHaveLength(products.length);
    // Engagement is answered first, yet the learning links are expected first, so the order must
    // not depend on which reply arrives earlier.
    for (const path of [ENGAGEMENT, LEARNING] as const) {
      const request = requests.find(({ request }) => request.url.endsWith(path));
      if (path === down) request?.flush(null, DOWN);
      else request?.flush(REPLIES[path]);
    }
    expect(result).toMatchObject(links);
    // A failure comes in addition to the links and not instead of them: `result` keeps what `next`
    // has brought.
    expect(hasFailed).toBe(!!down);
  });
});
