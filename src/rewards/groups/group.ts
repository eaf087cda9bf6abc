import { listOr } from '#/shared/records/listOr';
import { numberOr } from '#/shared/records/numberOr';

export interface Member {
  email: string;
  firstname?: string;
  lastname?: string;
  image?: string;
  team?: string;
}

/** Users who share a reward, and each pay the same part of its price. */
export interface Group {
  key: string;
  reward: string;
  coins: number;
  company: string;
  /** E-mail address of the user who has started the group, like the names below. */
  email: string;
  firstname?: string;
  lastname?: string;
  numspots: number;
  users: readonly Member[];
  /** "YYYY-MM-DD HH:mm:ss" in the creator's time zone. */
  createdate?: string;
  /** "close": complete. */
  status?: string;
  cancel?: boolean;
}

/** Converts a stored group. The list of its members may be stored as a map. */
export const groupOf = (key: string, record: Omit<Group, 'key'>): Group => ({
  ...record,
  key,
  users: listOr([], record.users),
});

type State = Pick<Group, 'status' | 'cancel'>;

export const isOpenGroup = ({ status, cancel }: State): boolean => status !== 'close' && !cancel;
export const shareOf = ({ coins, numspots }: Pick<Group, 'coins' | 'numspots'>): number =>
  numberOr(0, coins) / numberOr(1, numspots);

export const sizeName = (size: number): string => (size === 1 ? '1 member' : `${size} members`);

/** "2 spots remaining", in English in every language. */
export function spotsLeft(numspots: number, taken: number): string {
  const free = Math.max(0, numspots - taken);
  if (free === 0) return 'No spots remaining';
  return free === 1 ? '1 spot remaining' : `${free} spots remaining`;
}
