import { phrases } from './phrases';
import type { Tables } from './record';
import { english } from './words/english';
import { malay } from './words/malay';
import { portuguese } from './words/portuguese';
import { thai } from './words/thai';

const column = (index: 0 | 1 | 2) =>
  Object.fromEntries(phrases.map((phrase) => [phrase[0], phrase[index]] as const).filter(([, text]) => text));

/** Phrases that screens join to a name. `has` is a word that only other languages need after it. */
const joined = {
  has: '',
  'Send as anonymous': 'Send as anonymous ',
  'Redirect to': 'Redirect to ',
  "Temporarily redirect the team's feedback to": "Temporarily redirect the team's feedback to ",
  'during your absence.': ' during your absence.',
  Joined: 'Joined ',
};

// Screens contain their own Thai texts. Only these phrases are looked up for Thai too, and stay English.
const sameInThai = [
  'Sunny',
  'Clear Night',
  'Partly Cloudy',
  'Rainy',
  'Stormy',
  'Enter Brevola Village',
  'Edit Poll',
  'Create Poll',
  'SAVE POLL',
  'CREATE POLL',
  'Your poll has been created!',
];

export const tables: Tables = {
  en: { ...english, phrases: { ...english.phrases, ...column(0), ...joined } },
  th: { ...thai, phrases: { ...thai.phrases, ...Object.fromEntries(sameInThai.map((text) => [text, text])) } },
  ms: { ...malay, phrases: column(1) },
  'pt-br': { ...portuguese, phrases: column(2) },
};
