import { createDecipheriv, createHash } from 'node:crypto';

const md5 = (...parts: Buffer[]) => createHash('md5').update(Buffer.concat(parts)).digest();

/** Decrypts text that the app has encrypted for a link. Returns null if that fails. */
export function decrypt(
  token: string,
  passPhrase = process.env.EXPO_PUBLIC_SUMMARY_PASS_PHRASE || 'demo',
): string | null {
  const encrypted = Buffer.from(token, 'base64');
  const secret = Buffer.concat([Buffer.from(passPhrase), encrypted.subarray(8, 16)]);
  const first = md5(secret);
  const second = md5(first, secret);
  try {
    const cipher = createDecipheriv('aes-256-cbc', Buffer.concat([first, second]), md5(second, secret));
    return Buffer.concat([cipher.update(encrypted.subarray(16)), cipher.final()]).toString();
  } catch {
    return null;
  }
}
