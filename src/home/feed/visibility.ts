import type { Stored } from '#/shared/records/database';

/** What decides which cards somebody sees, and which of them come first. */
export interface Viewer {
  email: string;
  /** Key of the user's house, empty without one. */
  house: string;
  /** The user's own team and those linked to it. */
  teams: readonly string[];
  /** Addresses of the user's peers; absent for somebody without a list. */
  peers?: readonly string[];
}

interface Share {
  key: string;
  house?: unknown;
  team?: unknown;
}

/** New levels are news for peers only; what is shared with houses or teams, for their members. */
export function isVisible(card: Stored, { email, house, teams, peers = [] }: Viewer): boolean {
  if (card.powerskill && card.send_to_email) return peers.includes(card.send_to_email);
  const shares: Share[] = Object.values(card.huddles ?? {});
  if (shares.length === 0) return true;
  return shares.some((share) => {
    if (share.house) return house !== '' && share.key === house;
    if (share.team) return teams.includes(share.key);
    return card.send_to_email === email;
  });
}
