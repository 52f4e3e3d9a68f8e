import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const marker = utf8ToBytes('Salted__');

/** Key and start vector for a pass phrase and its salt, as common tools derive them. */
function derive(passPhrase: string, salt: Uint8Array) {
  let block = new Uint8Array();
  let bytes = new Uint8Array();
  while (bytes.length < 48) {
    block = md5(concatBytes(block, utf8ToBytes(passPhrase), salt)) as Uint8Array<ArrayBuffer>;
    bytes = concatBytes(bytes, block) as Uint8Array<ArrayBuffer>;
  }
  return cbc(bytes.subarray(0, 32), bytes.subarray(32, 48));
}

/** AES by pass phrase, in the Base64 form that starts with "Salted__" and eight bytes of salt. */
export function encipher(text: string, passPhrase: string): string {
  const salt = randomBytes(8);
  const bytes = concatBytes(marker, salt, derive(passPhrase, salt).encrypt(utf8ToBytes(text)));
  return btoa(String.fromCharCode(...bytes));
}

/** The text, or undefined for anything that was not enciphered with this pass phrase. */
export function decipher(cipherText: string, passPhrase: string): string | undefined {
  try {
    const bytes = Uint8Array.from(atob(cipherText), (character) => character.charCodeAt(0));
    if (marker.some((byte, index) => bytes[index] !== byte)) return undefined;
    const plain = derive(passPhrase, bytes.subarray(8, 16)).decrypt(bytes.subarray(16));
    return new TextDecoder('utf-8', { fatal: true }).decode(plain);
  } catch {
    return undefined;
  }
}
