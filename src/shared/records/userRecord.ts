import type { Stored } from './omitUndefined';

/** Numbers may be stored as text. */
type Count = number | string;

/** How somebody waves at a check-in, with the places of its pictures. */
interface Hand {
  gesture: string;
  skin_tone: string;
  sleeve: string;
  lground?: string;
  smrect?: string;
}

/** One that the company has drawn itself brings its picture and names along. */
interface Medal {
  image?: string;
  en?: string;
  th?: string;
}

type Unlocked = Readonly<Record<string, Readonly<Record<string, boolean>>>>;

/**
 * A person as the cloud knows them, with the fields that the app reads. Any of them may be missing on a record that an
 * old app or a back office has written, the address too once the back end has signed somebody out.
 */
export interface UserRecord {
  email?: string;
  firstname?: string;
  lastname?: string;
  name?: string;
  company?: string;
  /** Keys of their records. */
  team?: string;
  house?: string;
  /** Address of the manager. */
  boss?: string;
  user_type?: string;
  country?: string;
  timezone?: Count;
  language?: string;
  workdate?: string;
  /** How many of the company have come since. */
  workdate_percent?: number;
  birthday?: string;
  introduce?: string;
  existing?: string;
  /** To the minute. */
  createdatetime?: string;
  /** Somebody has asked them in. */
  invited?: unknown;
  /** "Y" since they have been shown around. */
  tutorial?: string;
  /** Stands for somebody who is not in the company yet. */
  placeholder?: unknown;
  /** Of the app. */
  version?: string;
  /** "N" for each kind that the user does not want. */
  notification?: Readonly<Record<string, string>>;
  /** When the app last told of itself. */
  updated?: string;
  policy?: boolean;

  profilepic?: string | null;
  /** Cut to the face. */
  profilepic_crop?: string | null;
  profilepic_small?: string | null;
  avatar?: Count;
  avatar_id?: string;
  checkin_hand?: Hand;
  /** What of it the user has earned, by part and option. */
  avatarcheckin?: Unlocked;

  /** The check-in that the user has asked for, and the one that waits for their answer. */
  checkin_initiator?: Stored;
  checkin_recipient?: Stored;
  /** What colleagues ask of the user, in the tray. */
  usersfeedback?: unknown;
  newemployeefeedback?: unknown;
  sessionsfeedback?: unknown;
  /** What the home scene tells until the user has taken note. */
  unlock_achievement?: string;
  persistent_noti?: string;
  /** The lesson that was chosen for them; unread while `spark_read` is "N". */
  spark_id?: string;
  spark_read?: string;

  coin?: Count;
  gem?: Count;
  submit_mission?: Count;
  mega_vote?: Count;
  perfect_week_streak?: Count;
  perfect_feedback?: Count;
  super_feedback?: Count;
  super_feedback_count?: number;
  super_recognition?: Count;
  streak_count?: Count;
  /** The days of this week on which the user has checked in. */
  streak_day?: Readonly<Record<string, unknown>>;
  feedback_count?: Count;
  /** What trains their skills, ever, this month and in a year. */
  power_tag?: Readonly<Record<string, { point?: number }>>;
  power_tag_month?: Readonly<Record<string, Count>>;
  power_tag12?: Readonly<Record<string, { point?: number; point_total?: number; rating?: number; answer?: number }>>;
  engagement?: { past30days?: { progress?: Count; progress_color?: string; star?: Count } };
  medal?: Readonly<Record<string, Medal>>;
  /** What the user may send, by name. */
  powerup?: Readonly<Record<string, unknown>>;

  get_question?: string;
  q1?: boolean;
  q2?: boolean;
  q3?: boolean;
  q4?: boolean;
  q5?: boolean;
  sound?: boolean;
  animate?: boolean;
}

/** Somebody whose address is certain. */
export interface KnownUser extends UserRecord {
  email: string;
}
