import { open } from '#/app/router';
import type { Mission } from '#/shared/battle/records';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { VoteButton } from '../parts/VoteButton';
import { readEntries, readMission } from '../records';
import { countsFor } from './counts';

/** Leads on from an own entry to those of the others. */
export function NextVotes({ mission: item }: { mission: Mission }) {
  const user = useUser();
  const { record: entries } = useRecord(readEntries, user?.company, item.mission_id);
  const { record: mission } = useRecord(readMission, user?.company, item.mission_id);
  const isKnown = user && entries && mission !== undefined;
  const { vote, badge } = isKnown ? countsFor(user.email, entries, mission ?? {}) : { vote: 0, badge: 0 };
  return (
    <VoteButton left={vote} badge={badge} onPress={() => open('missionvote', { item })}>{`VOTE(${vote})`}</VoteButton>
  );
}
