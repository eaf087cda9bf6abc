import { performance } from 'node:perf_hooks';
import { initialThresholds, OpenAI } from '../../src/shared/writing/effort';
import { type Measure, median } from './measure';

const CHARACTERS = 2000;
const ROUNDS = 500;

const text = 'Ploy stayed late 👩🏽‍💻 to help me, and น้องพลอยช่วยงานมาก! '.repeat(40).slice(0, CHARACTERS);

function timeScore(): number {
  const start = performance.now();
  OpenAI({ feedback: text, toneCheck: initialThresholds, targetScore: 100, emojiTone: '', messageTone: '' });
  return performance.now() - start;
}

/** Measures the effort score, which is calculated again for each typed character. */
export const typing: Measure = async () => [
  {
    what: 'Effort score of 2,000 characters',
    value: median(Array.from({ length: ROUNDS }, timeScore)) * 1000,
    unit: 'µs',
    limit: 250,
  },
];
