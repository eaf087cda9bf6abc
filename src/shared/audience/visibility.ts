import { listOr } from '#/shared/records/listOr';

/** A house or team that a post or session is shared with, as its record stores it. */
export interface Huddle {
  key: string;
  /** Its name at the time when it was selected. */
  value?: string;
  /** Set for a house; everything else is a team. */
  house?: unknown;
  team?: unknown;
}

/** The user for whom `maySee` decides. */
export interface Viewer {
  email: string;
  /** Key of the user's house; empty without one. */
  house: string;
  /** Keys of the user's team and of the teams linked to it. */
  teams: readonly string[];
  /** Whether the company allows sharing with houses and teams. If not, such posts show only in the feed. */
  huddles: boolean;
}

/** Document with a team's links to other teams: `mom` lists their keys. */
export const linkedTeamsPath = (company: string, team: string): string => `organization_mom/${company}${team}`;

export const teamsWith = (team: string | null | undefined, links: { mom?: readonly string[] } | null): string[] =>
  team ? [team, ...(links?.mom ?? [])] : [];

/** Returns the houses and teams of a record; undefined if it is for everyone. A value that is no list names nobody. */
export const huddlesIn = (huddles: readonly Huddle[] | '' | null | undefined): Huddle[] | undefined =>
  huddles ? listOr([], huddles) : undefined;

/**
 * Whether a user may see a post or session. Everyone may, unless its record names houses or teams: then only their
 * members and its author, `maker`. With an empty list only the author may.
 */
export function maySee(viewer: Viewer, huddles: readonly Huddle[] | '' | null | undefined, maker: unknown): boolean {
  const invited = huddlesIn(huddles);
  if (!invited) return true;
  if (!viewer.huddles) return false;
  if (maker === viewer.email) return true;
  return invited.some(({ key, house }) =>
    house ? viewer.house !== '' && key === viewer.house : viewer.teams.includes(key),
  );
}
