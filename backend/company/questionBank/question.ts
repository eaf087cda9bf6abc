/** One text in the languages of the demo company. */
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
  /** What an answer earns; 1 when nothing is said. */
  points?: number;
  /** Pays gems instead of coins. */
  gems?: boolean;
  /** The follow-up of a low answer: the worse half of the choices, up to 5 on a scale. */
  low?: string;
  /** The follow-up of the best choice, or of 9 and 10 on a scale. */
  high?: string;
}

/** Answers from the best to the worst. */
export interface ChoiceQuestion extends Asked {
  answers: Text[];
  /** How strongly the character reacts to each answer. */
  weights?: number[];
}

/** From 0 to 10. */
interface ScaleQuestion extends Asked {
  ends: [low: Text, high: Text];
}

export interface OpenQuestion extends Asked {
  skill?: Skill;
  /** The answers go to the company without a name, not to the manager. */
  anonymous?: boolean;
}

export type Question = ChoiceQuestion | ScaleQuestion | OpenQuestion;

export interface Category {
  key: string;
  name: string;
  colors: [light: string, dark: string];
  /** File name of its character. */
  picture: string;
  /** Asked day by day, in each person's own order. */
  daily: Record<string, Question>;
  /** Asked only after an answer that leads to them. */
  followUps: Record<string, Question>;
}
