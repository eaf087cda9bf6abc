/** A text in each language of the demo company. */
export type Text = [en: string, th: string, ms: string, ptBr: string];

export const skills = [
  'ps_critical_thinking',
  'ps_empathy',
  'ps_self_awareness',
  'ps_leadership',
  'ps_initiative_making',
  'ps_optimism',
] as const;

export type Skill = (typeof skills)[number];

interface Asked {
  ask: Text;
  /** Coins for an answer. The default is 1. */
  points?: number;
  /** Whether it pays gems instead of coins. */
  gems?: boolean;
  /** Name of another category, for a follow-up question that its own character would ask too cheerfully. */
  category?: string;
  /** Name of the follow-up question for a low answer: the worse half of the choices, or up to 5 on a scale. */
  low?: string;
  /** Name of the follow-up question for the best choice, or for 9 and 10 on a scale. */
  high?: string;
}

/** A multiple choice question. Its answers are sorted from best to worst. */
export interface ChoiceQuestion extends Asked {
  answers: Text[];
  /** How happy the category's character is about each answer, from 0 to 2. */
  weights?: number[];
}

/** A scale from 0 to 10. */
interface ScaleQuestion extends Asked {
  ends: [low: Text, high: Text];
}

export interface OpenQuestion extends Asked {
  skill?: Skill;
  /** Whether answers go to the company anonymously, and not to the manager. */
  anonymous?: boolean;
}

export type Question = ChoiceQuestion | ScaleQuestion | OpenQuestion;

export interface Category {
  key: string;
  name: string;
  colors: [light: string, dark: string];
  /** File name of the category's character. */
  picture: string;
  /** Daily questions, by name. */
  daily: Record<string, Question>;
  /** Questions that follow certain answers, by name. */
  followUps: Record<string, Question>;
}
