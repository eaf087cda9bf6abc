import { Changes, kept } from '#/shared/reading';
import { readValue } from '#/shared/records/database';
import { findDocuments } from '#/shared/records/documents';
import { emailKey, request } from '#/shared/records/user';
import { connectionWith, isFollowed, type Peer, withFollowed } from '#/shared/running/peers';
import type { Runner } from '#/shared/running/records';
import { currentUser } from '#/shared/user';

export const readPeers = async (email: string): Promise<Peer[]> =>
  Object.values((await readValue<Record<string, Peer>>(`rt_peers/${emailKey(email)}/rt_peers`)) ?? {});

/** Everybody who runs, by name. */
export const readRunners = kept(60, async (company: string): Promise<Runner[]> => {
  const found = await findDocuments<Runner>('users_running', {
    where: [['company', '==', company]],
    orderBy: ['name'],
  });
  return found.map(({ data }) => data);
});

/** Whom users follow, by their address. */
export const follows = new Changes<readonly Peer[]>();

/** Somebody as the picker shows them. */
export interface Choice {
  email: string;
  name: string;
  team_name: string;
  picture: string;
}

/** Follows a runner, or no longer. */
export function follow(peers: readonly Peer[], chosen: Choice): Promise<void> {
  const me = currentUser()?.email ?? '';
  const before = isFollowed(peers, chosen.email);
  const send = () =>
    request('rt_peers', me, {
      user: { ...connectionWith(peers, chosen.email), ...chosen, selected: before },
      selected: !before,
      rel_type: connectionWith(peers, chosen.email) !== undefined,
    });
  return follows.change(me, (known) => withFollowed(known, chosen.email, !before), send);
}
