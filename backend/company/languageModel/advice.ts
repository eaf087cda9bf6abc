import { inLanguage, type Sentences } from './languages';
import type { Reading } from './reading';

const praise: Record<'rich' | 'clear' | 'short', Sentences> = {
  rich: [
    'You say what happened and why it matters, which makes this easy to act on.',
    'คุณเล่าทั้งสิ่งที่เกิดขึ้นและเหตุผลที่สำคัญ ทำให้นำไปใช้ต่อได้ง่าย',
    'Anda menerangkan apa yang berlaku dan sebabnya, jadi ia mudah ditindak.',
    'Você conta o que aconteceu e por que importa, e assim fica fácil agir.',
  ],
  clear: [
    'Your point comes across clearly and in your own voice.',
    'คุณสื่อประเด็นได้ชัดเจนและเป็นตัวของตัวเอง',
    'Maksud anda jelas dan disampaikan dengan gaya sendiri.',
    'Sua ideia chega com clareza e com a sua própria voz.',
  ],
  short: [
    'Thank you for starting this conversation.',
    'ขอบคุณที่เริ่มบทสนทนานี้',
    'Terima kasih kerana memulakan perbualan ini.',
    'Obrigado por começar esta conversa.',
  ],
};

const next: Record<'words' | 'tone' | 'example' | 'reason' | 'keep', Sentences> = {
  words: [
    'Add a sentence or two about what you have in mind.',
    'ลองเพิ่มอีกสักประโยคสองประโยคว่าคุณกำลังนึกถึงเรื่องอะไร',
    'Tambah satu dua ayat tentang apa yang anda fikirkan.',
    'Acrescente uma ou duas frases sobre o que você tem em mente.',
  ],
  tone: [
    'Say what you need instead of what annoys you, and it will be heard.',
    'ลองบอกสิ่งที่คุณต้องการแทนสิ่งที่กวนใจ คนฟังจะเปิดรับมากขึ้น',
    'Nyatakan apa yang anda perlukan, bukan apa yang mengganggu, supaya anda didengari.',
    'Diga do que você precisa em vez do que te irrita, e vão te ouvir.',
  ],
  example: [
    'Name one moment as an example, so that others can picture it.',
    'ลองยกตัวอย่างสักเหตุการณ์ คนอื่นจะเห็นภาพชัดขึ้น',
    'Beri satu contoh supaya orang lain dapat membayangkannya.',
    'Cite um momento como exemplo, para que os outros possam imaginar.',
  ],
  reason: [
    'Tell why it matters to you; a reason invites an answer.',
    'ลองบอกว่าทำไมเรื่องนี้สำคัญกับคุณ เหตุผลจะชวนให้คนอยากตอบ',
    'Beritahu mengapa ia penting bagi anda; sebab mengundang jawapan.',
    'Conte por que isso importa para você; um motivo convida a responder.',
  ],
  keep: [
    'Keep it up, and ask what the other person thinks.',
    'ทำแบบนี้ต่อไป แล้วลองถามความเห็นของอีกฝ่ายด้วย',
    'Teruskan, dan tanya pendapat pihak lain juga.',
    'Continue assim, e pergunte o que a outra pessoa acha.',
  ],
};

function nextStep({ words, hasExample, hasReason }: Reading, harsh: boolean): keyof typeof next {
  if (harsh) return 'tone';
  if (words < 10) return 'words';
  if (!hasExample) return 'example';
  return hasReason ? 'keep' : 'reason';
}

/** What was good about a text, and what would make it better, in the language asked for. */
export function advise(reading: Reading, harsh: boolean, language: string): [string, string] {
  const good = reading.words < 10 ? 'short' : reading.hasReason && reading.hasExample ? 'rich' : 'clear';
  return [inLanguage(praise[good], language), inLanguage(next[nextStep(reading, harsh)], language)];
}
