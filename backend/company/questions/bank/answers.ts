/*
 * Holds four-step answer lists that the question categories share, each text in English, Thai,
 * Malay and Portuguese in that order. Categories refer to the same arrays, so changing an entry
 * changes it for each question that uses the list.
 */
import type { Text } from '../question';

/** Answers that fit many questions, from the best to the worst. */
export const agreement: Text[] = [
  ['Absolutely', 'แน่นอน', 'Sudah tentu', 'Com certeza'],
  ['Mostly', 'เป็นส่วนใหญ่', 'Kebanyakannya ya', 'Na maior parte'],
  ['Not quite', 'ไม่ค่อย', 'Kurang juga', 'Nem tanto'],
  ['Not at all', 'ไม่เลย', 'Tidak langsung', 'De jeito nenhum'],
];

/**
 * 'Almost always' counts as best, so this only suits questions where often is good.
 */
export const frequency: Text[] = [
  ['Almost always', 'แทบจะตลอด', 'Hampir selalu', 'Quase sempre'],
  ['Often', 'บ่อย ๆ', 'Kerap kali', 'Com frequência'],
  ['Now and then', 'บ้างบางครั้ง', 'Sekali-sekala', 'De vez em quando'],
  ['Hardly ever', 'แทบไม่เคย', 'Hampir tidak pernah', 'Quase nunca'],
];

export const quality: Text[] = [
  ['Very well', 'ดีมาก', 'Sangat baik', 'Muito bem'],
  ['Well enough', 'ค่อนข้างดี', 'Agak baik', 'Razoavelmente bem'],
  ['Could be better', 'น่าจะดีกว่านี้ได้', 'Boleh diperbaiki', 'Poderia ser melhor'],
  ['Not well', 'ไม่ค่อยดี', 'Kurang baik', 'Nada bem'],
];

/**
 * 'I cannot remember' ranks below 'A while ago', as if it were longer ago still.
 */
export const recency: Text[] = [
  ['This week', 'สัปดาห์นี้เอง', 'Minggu ini', 'Esta semana'],
  ['This month', 'เดือนนี้', 'Bulan ini', 'Este mês'],
  ['A while ago', 'นานแล้ว', 'Sudah agak lama', 'Faz um tempo'],
  ['I cannot remember', 'จำไม่ได้แล้ว', 'Saya tidak ingat', 'Não me lembro'],
];
