import { open } from '#/app/router';
import type { Mission } from '#/shared/battle/records';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { countUnjudged, readEntriesAsJudged } from '../judgements';
import { VoteButton } from '../parts/VoteButton';
import { visitsOf } from '../records';
import { countsFor } from './counts';

/** Links from the user's own entry to the votes for others. */
export function NextVotes({ mission }: { mission: Mission }) {
  const { company, email = '' } = useUser() ?? {};
  const { record: left = 0 } = useRecord(countUnjudged, company, mission.mission_id, email);
  const { record: entries } = useRecord(readEntriesAsJudged, company, mission.mission_id, email);
  const { vote, badge } = entries
    ? countsFor(email, entries, { users: visitsOf(email, mission) })
    : { vote: left, badge: 0 };
  return (
    <VoteButton left={vote} badge={badge} onPress={() => open('missionvote', { item: mission })}>
      {`VOTE(${vote})`}
    </VoteButton>
  );
}
