import {
  setAvatarCheckinNoti,
  setCoin,
  setGem,
  setPerfectFeedback,
  setPerfectWeekStreak,
  setSuperFeedback,
  setSuperRecognition,
  setUserEngagement,
  setUserType,
} from '#/shared/actions';
import { type Action, type Deferred, store } from '#/app/store';
import { signOut } from '#/shared/user/signOut';
import { followChildren, type Stored } from '#/shared/records/database';
import { readUser, userPath } from '#/shared/records/user';

// oxlint-disable-next-line typescript/no-explicit-any -- the cloud's value; each creator checks its own
type Creator = (value: any) => Action | Deferred;

/** Fields of the user's cloud record that the store follows. */
const balances: Record<string, Creator> = { coin: setCoin, gem: setGem };
const changes: Record<string, Creator> = { user_type: setUserType };

/** Notices stand in the record until they were shown, so their appearing is what counts. */
const notices: Record<string, Creator> = {
  perfect_week_streak: setPerfectWeekStreak,
  perfect_feedback: setPerfectFeedback,
  super_feedback: setSuperFeedback,
  super_recognition: setSuperRecognition,
  avatar_checkin_noti: setAvatarCheckinNoti,
};

const dispatch = (creator: Creator | undefined, value: unknown) => {
  if (creator) store.dispatch(creator(value) as Action);
};

/** How much the user took part in the last 30 days. */
export interface Engagement {
  progress?: number;
  progress_color?: string;
  star?: number;
}

export interface Follower {
  /** The whole record, once. */
  read(record: Stored): void;
  unread(messages: number): void;
  engagement?(past30days: Engagement): void;
}

export const unreadOf = (count: unknown): number => Math.max(0, Number.parseInt(String(count), 10) || 0);

/**
 * Keeps store and device in step with the user's cloud record, until the returned function is called.
 * A header that adds an award itself leaves the balances alone.
 */
export function followUser(email: string, follower: Follower, { withBalances = true } = {}): () => void {
  let ended = false;
  readUser(email).then(
    (record) => {
      if (ended) return;
      // Taken away before this began to follow.
      if (record && !record.email) return void signOut();
      follower.unread(unreadOf(record?.badge_count));
      follower.read(record ?? {});
    },
    (error: unknown) => console.warn('The user record did not answer', error),
  );
  const stop = followChildren(userPath(email), {
    changed(key, value) {
      if (key === 'badge_count') follower.unread(unreadOf(value));
      if (key === 'engagement') {
        const past30days = (value as Stored | null)?.past30days as Engagement | undefined;
        if (!past30days?.progress || !past30days.progress_color) return;
        dispatch(setUserEngagement, past30days);
        follower.engagement?.(past30days);
      }
      dispatch(changes[key] ?? (withBalances ? balances[key] : undefined), value);
    },
    added: (key, value) => dispatch(notices[key], value),
    removed: (key) => {
      if (key === 'email') void signOut();
    },
  });
  return () => {
    ended = true;
    stop();
  };
}
