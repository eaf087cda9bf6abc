import { withoutSigns } from '#/shared/writing/effort';

const LEAST = 15;

const tooShort = [
  'Your submission is too short. Please give us more!',
  'ข้อความนี้สั้นเกินไป เขียนอะไรเพิ่มเติมอีกหน่อยได้มั้ย',
] as const;
const meaningless = [
  "Please write something meaningful here, it's important!",
  'ไม่พิมพ์เล่นๆ สิ.. ช่วยเขียนอะไรที่มีความหมายให้เราหน่อยนะ',
] as const;

/** What is wrong with a text, in English and Thai; undefined when it will do. */
type Flaw = readonly [english: string, thai: string] | undefined;

export const checkLength = (text: string): Flaw => (text.trim().length < LEAST ? tooShort : undefined);

/** For texts that somebody shall read as an answer. */
export function checkMessageAnswer(text: string): Flaw {
  if (checkLength(text)) return tooShort;
  return withoutSigns(text).replace(/\d/g, '').trim().length < LEAST ? meaningless : undefined;
}
