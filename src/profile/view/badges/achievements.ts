import type { Achievements, Badge, Catalogue, Progress, Track } from '../records';

export const tracks = ['Knowledge', 'Initiative', 'Contributor', 'Leadership', 'Health'] as const;
export const BADGES = 30;

/** Returns the index of a track by its name, and 0 for an unknown one. */
export const trackIndex = (name: string | undefined): number => Math.max(0, tracks.indexOf(name as (typeof tracks)[0]));

/** A badge has one or two conditions, and each count must equal its total. */
export const isCompleted = ({ count1, count1_total, count2, count2_total }: Progress): boolean =>
  count1 !== undefined && count1 === count1_total && (count2 === undefined || count2 === count2_total);

/** Returns the number of completed badges, in one track or in all. */
export const countOf = (achievements: Achievements | undefined, track?: string): number =>
  Object.values(achievements?.progress ?? {}).filter(
    (progress) => (track === undefined || progress.type === track) && isCompleted(progress),
  ).length;

export const badgesOf = ({ badges }: Catalogue, track: Track | undefined): readonly Badge[] =>
  badges.filter(({ achievement_id }) => achievement_id === track?.key);

export interface Unseen {
  key: string;
  progress: Progress;
}

/** Returns the completed badges of a track that the user has not been congratulated on. */
export const unseenOf = (achievements: Achievements, track: string): Unseen[] =>
  Object.entries(achievements.progress)
    .map(([key, progress]) => ({ key, progress }))
    .filter(({ progress }) => progress.type === track && progress.show === undefined && isCompleted(progress));

/** Returns a badge's text with the person's counts filled in. */
export const describe = (text: string | undefined, { count1 = 0, count2 = 0 }: Partial<Progress> = {}): string =>
  (text ?? '').replace('{count}', String(count1)).replace('{count1}', String(count2));
