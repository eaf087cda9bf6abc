import type { Wording } from '#/shared/language';

type Say = (english: string, thai?: string) => string;

export const attend: Wording = ['Continue to Attend', 'เก็บข้อความรอฉัน'];

/** Joins parts of a sentence with single spaces: some translations end with one, others don't. */
const joined = (...parts: string[]): string => parts.map((part) => part.trim()).join(' ');

export const redirectTo = (say: Say, manager: string): string => joined(say('Redirect to', 'ส่งไปที่'), manager);

export const redirectMeans = (say: Say, manager: string): string =>
  joined(
    say("Temporarily redirect the team's feedback to", 'ส่งต่อฟีดแบ็กของทีมไปยัง'),
    manager,
    say('during your absence.', 'เป็นการชั่วคราว ในช่วงที่คุณไม่อยู่'),
  );

export const attendMeans: Wording = [
  'Feedback from your direct reports continues to be delivered to your inbox for your attention upon your return.',
  'เมื่อคุณกลับมา ฟีดแบ็กจากลูกทีมของคุณจะถูกส่งไปที่กล่องข้อความเพื่อรอการตอบกลับ',
];
