import { completeAddress } from '@shared/read-web-address';
import { DeleteAtSymbolPipe } from './feed/mentions/delete-at-symbol.pipe';
import { replaceAtSymbol, updateAnchors } from './feed/post-page/post-content';
import { IframeEmbedPipe } from './news/iframe-embed.pipe';

it.each([
  { what: 'the address of a link', piece: 'a.', read: (text: string) => completeAddress(`${text} `) },
  { what: 'a preview', piece: 'a.', read: (text: string) => new DeleteAtSymbolPipe().transform(text) },
  { what: 'the mentions of a post', piece: '<strong>', read: replaceAtSymbol },
  { what: 'the links of a post', piece: '<a ', read: updateAnchors },
  {
    what: 'the films of an article',
    piece: '<iframe ',
    read: (text: string) => new IframeEmbedPipe().transform(text),
  },
])('reads $what of 200,000 letters without a pause', ({ piece, read }) => {
  const text = piece.repeat(200_000 / piece.length);
  const start = performance.now();
  read(text);
  expect(performance.now() - start).toBeLessThan(1000);
});
