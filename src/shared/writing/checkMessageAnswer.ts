import type { Wording } from '#/shared/language';
import { withoutPunctuation } from './effort';

const MIN_LETTERS = 15;

const tooShort = [
  'Your submission is too short. Please give us more!',
  'ข้อความนี้สั้นเกินไป เขียนอะไรเพิ่มเติมอีกหน่อยได้มั้ย',
] as const;
const meaningless = [
  "Please write something meaningful here, it's important!",
  'ไม่พิมพ์เล่นๆ สิ.. ช่วยเขียนอะไรที่มีความหมายให้เราหน่อยนะ',
] as const;

/** Returns the error message for a text that is too short. */
export const checkLength = (text: string, least = MIN_LETTERS): Wording | undefined =>
  text.trim().length < least ? tooShort : undefined;

/** The same for answers to a person: emojis, punctuation and digits do not count. */
export function checkMessageAnswer(text: string, least = MIN_LETTERS): Wording | undefined {
  if (checkLength(text, least)) return tooShort;
  return withoutPunctuation(text).replace(/\d/g, '').trim().length < least ? meaningless : undefined;
}
