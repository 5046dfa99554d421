import { TestBed } from '@angular/core/testing';
import { SessionService } from '@app/core';
import { answer, provideServer, provideTexts } from '@app/core/testing';
import { postReply } from '../testing';
import { Feed, RoomPostsPage } from './feed.models';
import { PostListItemReply } from './post-list-item.mapper';
import { FeedService } from './feed.service';

describe('FeedService', () => {
  beforeEach(() =>
    TestBed.configureTestingModule({
      providers: [provideServer(), provideTexts()],
    }),
  );

  function loadFeed(...posts: Partial<PostListItemReply>[]): Feed {
    let feed: Feed | undefined;
    TestBed.inject(FeedService)
      .getFeed()
      .subscribe((loaded) => (feed = loaded));
    answer('/v1/eng/rooms/default/posts', { pagination: { total_count: 40 }, posts });
    return feed!;
  }

  it.each([
    { reply: { current_user_vote: 1 }, post: { isLiked: true, isDisliked: false } },
    { reply: { current_user_vote: -1 }, post: { isLiked: false, isDisliked: true } },
    { reply: { current_user_vote: null }, post: { isLiked: false, isDisliked: false } },
    {
      reply: {},
      post: { owner: { id: 0, name: '', avatarUrl: '', type: 'main_company' }, roomInfo: undefined },
    },
    {
      reply: { room: { id: 1, name: 'Kitchen', room_type: 'public_room' } },
      post: { roomInfo: { name: 'Kitchen' } },
    },
    {
      reply: { room: { id: 1, name: 'x', room_type: 'reviews_room' } },
      post: { roomInfo: { name: 'Reviews' } },
    },
    {
      reply: { room: { id: 1, name: 'x' } },
      post: {
        roomInfo: { name: 'Latest posts', roomType: 'feed_room', publishingAllowed: false, default: false },
      },
    },
  ] as const)('reads $reply as $post', ({ reply, post }) => {
    expect(loadFeed(postReply(reply))).toMatchObject({ totalCount: 40, posts: [post] });
  });

  it('shows the other posts when one is broken', () => {
    vi.spyOn(console, 'error').mockReturnValue();
    expect(loadFeed({ ...postReply(), recent_likes: undefined }, postReply({ id: 312 })).posts).toMatchObject(
      [{ id: 312 }],
    );
  });

  it.each([
    { search: ' W', sent: '' },
    { search: ' wi ', sent: '' },
    { search: ' Win ', sent: '&search=%20win%20' },
  ])('searches a room for "$search" by "$sent"', ({ search, sent }) => {
    let page: RoomPostsPage | undefined;
    TestBed.inject(FeedService)
      .getRoomPosts(21, 2, search)
      .subscribe((loaded) => (page = loaded));
    const pagination = { current_page: 2, next_page: 0, prev_page: 1, total_pages: 2, total_count: 11 };
    const room = { id: 21, name: 'Kitchen', room_type: 'public_room', publishing_allowed: true };
    answer(`/v1/eng/rooms/21/posts?page=2${sent}`, { posts: [postReply()], pagination, room });
    expect(page).toMatchObject({
      items: [{ id: 311 }],
      nextPage: undefined,
      totalCount: 11,
      room: { publishingAllowed: true },
    });
  });

  it('forgets the room of the user who has left', () => {
    const feedService = TestBed.inject(FeedService);
    const rooms: (number | null)[] = [];
    feedService.getSelectedRoomId().subscribe((id) => rooms.push(id));
    feedService.setSelectedRoomId(21);
    TestBed.inject(SessionService).renew();
    expect(rooms).toEqual([null, 21, null]);
  });

  it('gives pinned items a picture, and leaves out what is none', () => {
    const pictures: (string | undefined)[] = [];
    TestBed.inject(FeedService)
      .getHomepageCarouselItems()
      .subscribe((items) => pictures.push(...items.map(({ imageUrl }) => imageUrl.split('/').at(-1))));
    vi.spyOn(console, 'error').mockReturnValue();
    answer('/v1/eng/homepage/carousel', {
      items: [
        { type: 'PushSurvey', image_url: '' },
        null,
        { type: 'Post' },
        { type: 'Post', image_url: '/menu.jpg' },
      ],
    });
    expect(pictures).toEqual(['carousel-survey.svg', 'tile-news.png', 'menu.jpg']);
  });
});
