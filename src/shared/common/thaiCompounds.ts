/**
 * Thai words that stay on one line. Thai has no spaces, so systems look up in a dictionary where a line may break: at
 * each "+" here. The parts mean something else ("responsibility" becomes "admit" and "guilt"), or end within a syllable.
 */
const compounds = [
  'รับ+ผิด+ชอบ',
  'ค่า+นิยม',
  'เพื่อน+ร่วม+งาน',
  'ผู้+อาวุโส',
  'อยู่+กับ+ที่',
  'เป้า+หมาย',
  'ไอ+เดีย',
  'ฟีด+แบ็+ก',
  'เช็+ก+อิน',
  'เช็+ก+ลิส+ต์',
  'บูส+เตอร์',
  'อ+วา+ตาร์',
  'ทาวน์+ฮอลล์',
  'เบร+โว+ลา',
];

/** Invisible, and prevents a line break. */
const WORD_JOINER = '\u2060';

const joined = new Map(compounds.map((parts) => [parts.replaceAll('+', ''), parts.replaceAll('+', WORD_JOINER)]));
const anyCompound = new RegExp([...joined.keys()].join('|'), 'g');

/** Keeps Thai compounds on one line. Only for texts that are shown: a copied or compared text would contain the joiners. */
export const joinCompounds = (text: string): string => text.replace(anyCompound, (word) => joined.get(word) ?? word);
