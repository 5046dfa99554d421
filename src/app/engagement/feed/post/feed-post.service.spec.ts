import { TestBed } from '@angular/core/testing';
import { provideServer, provideTexts } from '@app/core/testing';
import { COMMENT_IMAGE_SIZE_LIMIT, FeedPostService } from './feed-post.service';

const file = (type: string, size = 1) =>
  Object.defineProperty(new File([], type, { type }), 'size', { value: size });

describe('FeedPostService', () => {
  it.each([
    { what: 'nothing', files: null, accepted: [] },
    { what: 'a picture', files: [file('image/gif')], accepted: ['image/gif'] },
    { what: 'a kind of picture that not all phones show', files: [file('image/webp')], accepted: [] },
    {
      what: 'a picture of the largest size',
      files: [file('image/png', COMMENT_IMAGE_SIZE_LIMIT)],
      accepted: ['image/png'],
    },
    { what: 'a larger one', files: [file('image/png', COMMENT_IMAGE_SIZE_LIMIT + 1)], accepted: [] },
    { what: 'the first file only', files: [file('text/plain'), file('image/png')], accepted: [] },
    {
      what: 'all files',
      files: [file('text/plain'), file('image/png')],
      takesAll: true,
      accepted: ['image/png'],
    },
  ])('takes $accepted when it looks at $what', ({ files, takesAll, accepted }) => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts()] });
    const service = TestBed.inject(FeedPostService);
    expect(service.handleFileUpload(files, takesAll).map(({ type }) => type)).toEqual(accepted);
  });
});
