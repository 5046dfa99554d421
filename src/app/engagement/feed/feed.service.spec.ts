import { TestBed } from '@angular/core/testing';
import { answer, provideServer, provideTexts } from '@app/core/testing';
import { Feed } from './feed.models';
import { PostListItemReply } from './post-list-item.mapper';
import { FeedService } from './feed.service';

const POST = {
  id: 311,
  created_at: '2026-10-12T09:00:00Z',
  title: 'Menu',
  recent_likes: [],
  recent_dislikes: [],
};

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
    expect(loadFeed({ ...POST, ...reply })).toMatchObject({ totalCount: 40, posts: [post] });
  });

  it('shows the other posts when one is broken', () => {
    vi.spyOn(console, 'error').mockReturnValue();
    expect(loadFeed({ ...POST, recent_likes: undefined }, { ...POST, id: 312 }).posts).toMatchObject([
      { id: 312 },
    ]);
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
