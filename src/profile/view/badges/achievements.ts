import type { Achievements, Badge, Catalogue, Progress, Track } from '../records';

/** Five tracks of six badges. */
export const tracks = ['Knowledge', 'Initiative', 'Contributor', 'Leadership', 'Health'] as const;
export const BADGES = 30;

/** Where the badges open for the name of a track; the first one for any other word. */
export const trackIndex = (name: string | undefined): number => Math.max(0, tracks.indexOf(name as (typeof tracks)[0]));

/** Each condition that a badge has must have reached its target, exactly. */
export const isCompleted = ({ count1, count1_total, count2, count2_total }: Progress): boolean =>
  count1 !== undefined && count1 === count1_total && (count2 === undefined || count2 === count2_total);

/** How many badges somebody has completed, in a track or in all. */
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

/** Completed badges of a track for which nobody has been congratulated yet. */
export const unseenOf = (achievements: Achievements, track: string): Unseen[] =>
  Object.entries(achievements.progress)
    .map(([key, progress]) => ({ key, progress }))
    .filter(({ progress }) => progress.type === track && progress.show === undefined && isCompleted(progress));

/** A badge's text with the figures of whoever looks at their own. */
export const describe = (text: string | undefined, { count1 = 0, count2 = 0 }: Partial<Progress> = {}): string =>
  (text ?? '').replace('{count}', String(count1)).replace('{count1}', String(count2));
