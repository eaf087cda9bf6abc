import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { getRandomBytes } from 'expo-crypto';

/** Derives key and initialisation vector from a pass phrase like OpenSSL. */
function keysOf(passPhrase: string, salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(passPhrase), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  return { key: concatBytes(first, second), vector: md5(concatBytes(second, secret)) };
}

/** Encrypts a text like `openssl enc -aes-256-cbc -md md5 -base64 -A`. */
export function encrypt(text: string, passPhrase: string): string {
  const salt = getRandomBytes(8);
  const { key, vector } = keysOf(passPhrase, salt);
  const sealed = concatBytes(utf8ToBytes('Salted__'), salt, cbc(key, vector).encrypt(utf8ToBytes(text)));
  return btoa(String.fromCharCode(...sealed));
}
