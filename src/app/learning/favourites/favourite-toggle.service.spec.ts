import { HttpTestingController } from '@angular/common/http/testing';
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SessionService } from '@app/core';
import { provideServer, provideTexts, toasts } from '@app/core/testing';
import { FavouriteToggleService } from './favourite-toggle.service';

describe('FavouriteToggleService', () => {
  const accept = { status: 200, statusText: 'OK' };
  const refuse = { status: 500, statusText: 'Server error' };

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [provideTexts(), provideServer()],
    });
  });

  /** Taps the bookmark of a card. */
  function toggle(isFavourite?: boolean | null) {
    const tile = signal({ id: 7, title: 'Latte art', isFavourite });
    const card = { tile, isFavourite: signal(!!isFavourite), isDisabled: signal(false) };
    TestBed.inject(FavouriteToggleService).toggle(card, 'module');
    return card;
  }

  it.each([
    {
      isFavourite: undefined,
      reply: accept,
      request: 'add_to_favourites',
      shown: true,
      toast: 'favourite.add',
    },
    {
      isFavourite: true,
      reply: accept,
      request: 'remove_from_favourites',
      shown: false,
      toast: 'favourite.remove',
    },
    { isFavourite: null, reply: refuse, request: 'add_to_favourites', shown: false, toast: 'common.error' },
    {
      isFavourite: true,
      reply: refuse,
      request: 'remove_from_favourites',
      shown: true,
      toast: 'common.error',
    },
  ])(
    '$request for $isFavourite, answered by $reply.status, shows $shown',
    ({ isFavourite, reply, request, shown, toast }) => {
      const card = toggle(isFavourite);
      expect(card.isDisabled()).toBe(true);
      const sent = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith(request));
      expect(sent.request.body).toEqual({ resource_type: 'module', object_id: 7 });
      sent.flush('Done', reply);

      expect([card.isFavourite(), !!card.tile().isFavourite, card.isDisabled()]).toEqual([
        shown,
        shown,
        false,
      ]);
      expect(toasts().at(-1)).toBe(toast);
    },
  );

  it('sends one request for two quick taps', () => {
    TestBed.inject(FavouriteToggleService).toggle(toggle(), 'module');
    TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes('favourites'));
  });

  it('tells the next user nothing of it', () => {
    toggle();
    const change = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.includes('favourites'));
    TestBed.inject(SessionService).renew();
    expect(change.cancelled).toBe(true);
  });
});
