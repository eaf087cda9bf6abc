import { pauseAmongMany, pleasesAmongMany, pleasesAmongTwo } from './reaction';

/** What differs between a question with many answers and one with two. */
export const manyChoices = {
  screen: ['QuestionMultiChoices', 'Quiz1Class'],
  /** Milliseconds between the exits of two cards. */
  stagger: 100,
  pleases: pleasesAmongMany,
  pause: pauseAmongMany,
  /** Asks the follow-up about happiness once a week only. */
  weekly: true,
} as const;

export const twoChoices = {
  screen: ['Question2Choices', 'Quiz2Class'],
  stagger: 150,
  pleases: pleasesAmongTwo,
  pause: () => 1000,
  weekly: false,
} as const;

export type Kind = typeof manyChoices | typeof twoChoices;
