import type { Cloud, Feature, Fields } from '../feature';
import { allUsers, colleagueOf, userPath } from '../records';
import { closingUpdate, openEntries, trays } from '../tray';
import { changeManager } from './managerChange';

/** Removes requests for feedback about somebody who has left, and check-ins with them. */
function clearRequests(cloud: Cloud, left: Fields): void {
  for (const user of allUsers(cloud)) {
    const closed = trays.map((tray) =>
      closingUpdate(
        tray,
        openEntries(user, tray).filter(([, { email }]) => email === left.email),
      ),
    );
    const { checkin_initiator: sent, checkin_recipient: received } = user;
    const changes: Fields = Object.assign(
      {},
      ...closed,
      sent?.email_recipient === left.email && { checkin_initiator: null },
      received?.email_initiator === left.email && { checkin_recipient: null },
    );
    if (Object.keys(changes).length > 0) cloud.update(userPath(user.email), changes);
  }
}

/** When somebody leaves the company, their reports get the next manager above, and nobody is asked about them anymore. */
export const departures: Feature = {
  name: 'departures',
  triggers(on) {
    on.onValueWritten('users/{key}', ({ cloud, before: left, after }) => {
      if (!left?.email || after?.email) return;
      clearRequests(cloud, left);
      for (const person of allUsers(cloud).filter(({ boss }) => boss === left.email))
        changeManager(cloud, { person, from: left, to: colleagueOf(cloud, person, left.boss) });
    });
  },
};
