import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';

// OpenSSL's salted form: "Salted__", 8 bytes of salt, then AES-256-CBC. Key and first block come from MD5, which the
// browser's own cryptography doesn't have.
const MARK = new TextEncoder().encode('Salted__');
const SALT_LENGTH = 8;

export function encrypt(text: string, passphrase: string): string {
  const salt = crypto.getRandomValues(new Uint8Array(SALT_LENGTH));
  const content = cipherOf(passphrase, salt).encrypt(new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...MARK, ...salt, ...content));
}

/** Empty when nothing decrypts: another passphrase, or a damaged text. */
export function decrypt(text: string, passphrase: string): string {
  try {
    const bytes = Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
    const start = MARK.length + SALT_LENGTH;
    const content = cipherOf(passphrase, bytes.slice(MARK.length, start)).decrypt(bytes.slice(start));
    return new TextDecoder('utf-8', { fatal: true }).decode(content);
  } catch {
    return '';
  }
}

function cipherOf(passphrase: string, salt: Uint8Array) {
  const secret = new TextEncoder().encode(passphrase);
  const blocks: number[] = [];
  for (let block = new Uint8Array(); blocks.length < 48; blocks.push(...block))
    block = md5(Uint8Array.of(...block, ...secret, ...salt));
  return cbc(Uint8Array.from(blocks.slice(0, 32)), Uint8Array.from(blocks.slice(32)));
}
