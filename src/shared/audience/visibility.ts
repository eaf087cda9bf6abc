/** One of the houses or teams that a post or a session is shared with, as its record keeps it. */
export interface Huddle {
  key: string;
  /** Its name, as it was when it was chosen. */
  value?: string;
  /** Set for a house; everything else is a team. */
  house?: unknown;
  team?: unknown;
}

/** Somebody who looks at what colleagues share. */
export interface Viewer {
  email: string;
  /** Key of the own house, empty without one. */
  house: string;
  /** Keys of the own team and of those linked to it. */
  teams: readonly string[];
  /** The company lets people share with houses and teams. While it does not, only the feed shows what was shared so. */
  huddles: boolean;
}

/** Where a team's links to other teams are kept: their keys, under `mom`. */
export const linkedTeamsPath = (company: string, team: string): string => `organization_mom/${company}${team}`;

export const teamsWith = (team: string | null | undefined, links: { mom?: readonly string[] } | null): string[] =>
  team ? [team, ...(links?.mom ?? [])] : [];

/**
 * Who may see something: everybody, unless its record names houses or teams. Then these, and whoever made it. An empty
 * list of them leaves the maker alone.
 */
export function maySee(viewer: Viewer, huddles: readonly Huddle[] | '' | null | undefined, maker: unknown): boolean {
  if (!huddles) return true;
  if (!viewer.huddles) return false;
  if (maker === viewer.email) return true;
  return huddles.some(({ key, house }) =>
    house ? viewer.house !== '' && key === viewer.house : viewer.teams.includes(key),
  );
}
