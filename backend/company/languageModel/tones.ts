/**
 * Words that indicate a tone, in English, Thai, Malay and Portuguese. Thai has no spaces between words, so parts of
 * words match.
 */
const toneWords: Record<string, string[]> = {
  Appreciative: ['thank', 'thanks', 'grateful', 'appreciate', 'ขอบคุณ', 'ซาบซึ้ง', 'terima kasih', 'obrigad', 'agradeço'],
  Encouraging: [
    'well done',
    'proud',
    'keep it up',
    'you can',
    'great job',
    'สู้ๆ',
    'สู้ ๆ',
    'เก่งมาก',
    'ภูมิใจ',
    'bangga',
    'parabéns',
  ],
  Empathetic: ['understand', 'sorry', 'must be hard', 'feel for', 'เข้าใจ', 'เห็นใจ', 'เป็นห่วง', 'memahami', 'entendo'],
  Collaborative: [
    'together',
    'our team',
    'each other',
    'with the team',
    'ช่วยกัน',
    'ร่วมกัน',
    'ด้วยกัน',
    'bersama',
    'juntos',
  ],
  Constructive: [
    'could',
    'suggest',
    'improve',
    'instead',
    'would help',
    'น่าจะ',
    'เสนอ',
    'ปรับปรุง',
    'อยากให้',
    'cadang',
    'poderia',
  ],
  'Open-minded': ['curious', 'learn', 'perspective', 'point of view', 'เรียนรู้', 'เปิดใจ', 'มุมมอง', 'belajar', 'aprend'],
  Patient: ['no rush', 'step by step', 'take the time', 'ค่อยๆ', 'ค่อย ๆ', 'ไม่ต้องรีบ', 'perlahan', 'com calma'],
  Friendly: ['happy', 'fun', 'love', 'enjoy', 'smile', 'สนุก', 'มีความสุข', 'ดีใจ', 'gembira', 'feliz', '😊', '😀', '🎉'],
  Polite: ['please', 'kindly', 'ครับ', 'ค่ะ', 'คะ ', 'รบกวน', 'sila', 'por favor'],
  Concerned: [
    'worried',
    'stress',
    'tired',
    'overwhelmed',
    'too much',
    'กังวล',
    'เครียด',
    'เหนื่อย',
    'หนักใจ',
    'risau',
    'cansad',
  ],
  Impatient: ['still waiting', 'hurry', 'at last', 'รอนาน', 'ช้ามาก', 'lambat', 'demora'],
  Dismissive: ['whatever', 'do not care', "don't care", 'no point', 'ช่างเถอะ', 'ไม่สน', 'tak kisah', 'tanto faz'],
  Defensive: ['not my fault', 'not my job', 'ไม่ใช่ความผิด', 'ไม่ใช่หน้าที่', 'bukan salah saya', 'não é culpa'],
  Gossiping: ['i heard that', 'people say', 'ได้ยินมาว่า', 'เขาว่ากันว่า', 'dengar cerita', 'ouvi dizer'],
  Aggressive: ['hate', 'ridiculous', 'fed up', 'furious', 'เกลียด', 'โมโห', 'benci', 'odeio'],
  Rude: ['stupid', 'idiot', 'shut up', 'โง่', 'งี่เง่า', 'bodoh', 'burro'],
};

const harsh = new Set(['Aggressive', 'Rude', 'Dismissive', 'Impatient', 'Defensive', 'Gossiping']);

const letter = /\p{L}/u;

/** Counts how often a word occurs. Except in Thai, it must be at the start of a word. */
export function countOccurrences(word: string, text: string): number {
  const thai = /\p{Script=Thai}/u.test(word);
  return text.split(word).filter((before, index, parts) => {
    return index < parts.length - 1 && (thai || !letter.test(before.at(-1) ?? ''));
  }).length;
}

export const countMatches = (words: readonly string[], text: string): number =>
  words.reduce((sum, word) => sum + countOccurrences(word, text.toLowerCase()), 0);

/** Returns the strongest of the offered tones. Harsh words count 2.5 times: one of them shapes a whole message. */
export function toneOf(text: string, offered: (tone: string) => boolean): string {
  const scored = Object.entries(toneWords)
    .filter(([tone]) => offered(tone))
    .map(([tone, words]) => ({ tone, score: countMatches(words, text) * (harsh.has(tone) ? 2.5 : 1) }));
  const best = scored.reduce((most, one) => (one.score > most.score ? one : most), { tone: 'Respectful', score: 0 });
  return best.tone;
}

export const isHarsh = (tone: string): boolean => harsh.has(tone);
