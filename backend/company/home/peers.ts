import type { Feature } from '../feature';
import { people } from '../people';
import { emailKey } from '../records';

/** Whose news somebody cares for most: at first those of the own team, and whoever leads it. */
export const peers: Feature = {
  name: 'peers',
  seed(cloud) {
    for (const { email, team, boss, company } of people) {
      const near = people.filter(
        (it) => it.email !== email && it.company === company && (it.team === team || it.email === boss),
      );
      cloud.set(`rt_peers/${emailKey(email)}`, {
        rt_peers: near.map((it) => ({ email: it.email, rel_type: true, selected: true })),
      });
    }
    // The people who design and those who advertise read each other's posts.
    cloud.put('organization_mom/demoteam-design', { mom: ['team-marketing'] });
    cloud.put('organization_mom/demoteam-marketing', { mom: ['team-design'] });
  },
};
