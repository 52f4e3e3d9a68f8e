/*
 * Covers the round trip, a fixed ciphertext from another tool, and inputs that must give undefined
 * instead of throwing.
 */
import { decipher, encipher } from './cipher.ts';

describe('cipher', () => {
  it('gives back what it enciphered', () => {
    expect(decipher(encipher('توکن ۱۲۳', 'phrase'), 'phrase')).toBe('توکن ۱۲۳');
  });

  it('reads what common tools write', () => {
    // printf 'hello' | openssl enc -aes-256-cbc -md md5 -a -pass pass:phrase -S 0102030405060708
    const text = 'U2FsdGVkX18BAgMEBQYHCBTeO37q/UPQgyBkSJZFMms=';
    expect(decipher(text, 'phrase')).toBe('hello');
  });

  // The last text is well formed, so it fails only at decryption or the strict UTF-8 check.
  it.each(['', 'plain text', 'U2FsdGVkX18=', encipher('secret', 'another')])('takes %j for no entry', (text) => {
    expect(decipher(text, 'phrase')).toBeUndefined();
  });
});
