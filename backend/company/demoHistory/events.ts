import type { Fields } from '../feature';
import type { Person } from '../people';
import type { Skill } from '../questionBank/question';
import type { SeedPost } from './posts';
import type { SessionPlan } from './sessions';

/** Coins or a gem for somebody, with a reason that reads on from "… got +2 coins from Emma for". */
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
  /** The coins came with one of the two power-ups, or with medals. */
  powerUp?: boolean;
  medals?: string[];
  /** Nobody has opened it yet. */
  waiting?: boolean;
}

export interface LeveledUp {
  kind: 'leveledUp';
  at: Date;
  person: Person;
  skill: Skill;
  level: number;
  /** What the prize wheel brought. */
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

/** A prize, a gift, a reward: `told` are the fields of its card on the feed. */
export interface CardAdded {
  kind: 'cardAdded';
  at: Date;
  person: Person;
  cardFields: Fields & { type: string };
}

/** Several people got an award together. */
interface TeamAwarded {
  kind: 'teamAwarded';
  at: Date;
  people: Person[];
  cardFields: Fields;
}

/** Somebody wrote in the town hall. */
interface Posted {
  kind: 'posted';
  at: Date;
  person: Person;
  post: SeedPost;
}

/** Somebody offered colleagues a session. */
export interface Offered {
  kind: 'offered';
  at: Date;
  person: Person;
  begins: Date;
  session: SessionPlan;
}

export type Event = Thanked | LeveledUp | Joined | Birthday | CardAdded | TeamAwarded | Posted | Offered;

/** One morning of one person: the mood, from 0 (best) to 3, and what the day's open question was answered with. */
export interface CheckIn {
  person: Person;
  day: string;
  mood: number;
  skill: Skill;
  point: number;
  rating: number;
}
