import { TestBed } from '@angular/core/testing';
import { tap } from '../testing';
import { SecondTapService } from './second-tap.service';

const find = (selector: string) => document.querySelector(selector)!;
const rename = (selector: string) => () => (find(selector).textContent = 'Send');

const PAGE = `
  <button id="next">Next <i>›</i></button>
  <button id="other">Next</button>
  <button id="like" aria-pressed="false">1 like</button>
  <a id="paper" target="_blank">Contract</a>`;

describe('SecondTapService', () => {
  let page: HTMLElement;
  let heard: string[];

  beforeEach(() => {
    TestBed.inject(SecondTapService);
    page = document.body.appendChild(document.createElement('main'));
    page.innerHTML = PAGE;
    heard = [];
    for (const type of ['click', 'dblclick']) page.addEventListener(type, () => heard.push(type));
  });
  afterEach(() => page.remove());

  it.each([
    { case: 'on the same control', counts: true },
    { case: 'on another part of it', second: 'i', counts: true },
    {
      case: 'on a switch that says something else now',
      first: '#like',
      meanwhile: rename('#like'),
      counts: true,
    },
    { case: 'on a button that says something else now', meanwhile: rename('#next'), counts: false },
    { case: 'on a page that opens beside the app', first: '#paper', counts: false },
    {
      case: 'on what should happen once',
      meanwhile: () => TestBed.inject(SecondTapService).ignore(),
      counts: false,
    },
    { case: 'on another control', second: '#other', x: 23, counts: false },
    { case: 'on another control, elsewhere', second: '#other', x: 24, counts: true },
    { case: 'on another control, after a moment', second: '#other', atMs: 350, counts: true },
    {
      case: 'on another control, after one more in vain',
      meanwhile: () => tap(find('#next'), { atMs: 300, events: ['pointerup'] }),
      second: '#other',
      atMs: 600,
      counts: false,
    },
  ])(
    'counts a second tap $case: $counts',
    ({ first = '#next', meanwhile, second = first, counts, ...place }) => {
      tap(find(first));
      meanwhile?.();
      heard = [];
      tap(find(second), { atMs: 349, ...place, events: ['pointerup', 'click', 'dblclick'] });
      expect(heard).toEqual(counts ? ['click', 'dblclick'] : []);
    },
  );

  it.each([
    { case: 'that a label passes on', detail: 1 },
    { case: 'of a key, also after a tap in vain', detail: 0, events: ['pointerup'] },
  ])('counts each click $case', ({ detail, events }) => {
    tap(find('#next'));
    tap(find('#next'), { events });
    heard = [];
    tap(find('#other'), { detail, events: ['click'] });
    expect(heard).toEqual(['click']);
  });
});
