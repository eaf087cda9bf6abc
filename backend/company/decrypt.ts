import { createDecipheriv, createHash } from 'node:crypto';

const md5 = (...parts: Buffer[]) => createHash('md5').update(Buffer.concat(parts)).digest();

/** Whom a link is about: sealed by the app with a phrase that both sides know. Null for anything else. */
export function decrypt(
  token: string,
  passPhrase = process.env.EXPO_PUBLIC_SUMMARY_PASS_PHRASE || 'demo',
): string | null {
  const sealed = Buffer.from(token, 'base64');
  const secret = Buffer.concat([Buffer.from(passPhrase), sealed.subarray(8, 16)]);
  const first = md5(secret);
  const second = md5(first, secret);
  try {
    const cipher = createDecipheriv('aes-256-cbc', Buffer.concat([first, second]), md5(second, secret));
    return Buffer.concat([cipher.update(sealed.subarray(16)), cipher.final()]).toString();
  } catch {
    return null;
  }
}
