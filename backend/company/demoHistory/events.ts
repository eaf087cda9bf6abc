import type { Fields } from '../feature';
import type { Person } from '../people';
import type { Skill } from '../questionBank/question';
import type { SeedPost } from './posts';
import type { SessionPlan } from './sessions';

/** Thanks with coins or a gem. The reason continues the sentence "… got +2 coins from Emma for". */
export interface Thanked {
  kind: 'thanked';
  at: Date;
  giver: Person;
  receiver: Person;
  currency: 'coin' | 'gem';
  point: number;
  reason: string;
  /** Key of the company value that the reason shows. */
  value?: string;
  /** Whether the coins came from a power-up. */
  powerUp?: boolean;
  medals?: string[];
  /** Whether the receiver has not opened it yet. */
  waiting?: boolean;
}

export interface LeveledUp {
  kind: 'leveledUp';
  at: Date;
  person: Person;
  skill: Skill;
  level: number;
  /** Key of the prize from the wheel. */
  prize: string;
}

export interface Joined {
  kind: 'joined';
  at: Date;
  person: Person;
}

export interface Birthday {
  kind: 'birthday';
  at: Date;
  people: Person[];
}

/** A feed card about a prize, gift or reward. */
export interface CardAdded {
  kind: 'cardAdded';
  at: Date;
  person: Person;
  cardFields: Fields & { type: string };
}

/** An award for several users together. */
interface TeamAwarded {
  kind: 'teamAwarded';
  at: Date;
  people: Person[];
  cardFields: Fields;
}

/** A new post in the town hall. */
interface Posted {
  kind: 'posted';
  at: Date;
  person: Person;
  post: SeedPost;
}

/** A new session. */
export interface Offered {
  kind: 'offered';
  at: Date;
  person: Person;
  begins: Date;
  session: SessionPlan;
}

export type Event = Thanked | LeveledUp | Joined | Birthday | CardAdded | TeamAwarded | Posted | Offered;

/** One check-in: the mood from 0 (best) to 3, and points and rating of the written answer. */
export interface CheckIn {
  person: Person;
  /** "YYYY-MM-DD". */
  day: string;
  mood: number;
  skill: Skill;
  point: number;
  rating: number;
}
