import { sanitizeRedirectUrl } from './sanitize-redirect-url';

describe('sanitizeRedirectUrl', () => {
  it.each([
    { url: ' /news?page=2 ', address: '/news?page=2' },
    { url: '/', address: '/' },
    { url: 'news', address: null },
    { url: '//elsewhere.test', address: null },
    { url: '/\\elsewhere.test', address: null },
    { url: 'https://elsewhere.test', address: null },
    { url: 'javascript:alert(1)', address: null },
    { url: undefined, address: null },
  ])('makes $address of $url', ({ url, address }) => {
    expect(sanitizeRedirectUrl(url)).toBe(address);
  });
});
