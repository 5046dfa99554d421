import { decrypt, encrypt } from './cipher';

// openssl enc -aes-256-cbc -md md5 -salt -base64 -A -pass pass:stand-in
const STORED = 'U2FsdGVkX18dfB3ZC+VMG5jeSWyGJ41tWasOKgpBEq14dgm0uMkQSmt7UOHIL5S+';
const TEXT = 'Can you take my Saturday? 🙂';

describe('the cipher of drafts', () => {
  it('reads what earlier versions of the app have stored, and what it writes itself', () => {
    expect(decrypt(STORED, 'stand-in')).toBe(TEXT);
    expect(decrypt(encrypt(TEXT, 'stand-in'), 'stand-in')).toBe(TEXT);
  });

  it.each([
    { what: 'another passphrase', text: STORED, passphrase: 'other' },
    { what: 'a damaged text', text: STORED.slice(0, 40), passphrase: 'stand-in' },
    { what: 'no such text at all', text: '-', passphrase: 'stand-in' },
  ])('gives nothing for $what', ({ passphrase, text }) => {
    expect(decrypt(text, passphrase)).toBe('');
  });
});
