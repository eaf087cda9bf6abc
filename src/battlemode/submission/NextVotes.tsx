import { open } from '#/app/router';
import type { Mission } from '#/shared/battle/records';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { countUnjudged, readEntriesAsJudged } from '../judgements';
import { VoteButton } from '../parts/VoteButton';
import { visitsOf } from '../records';
import { countsFor } from './counts';

/** The button below the user's own entry that leads to the entries of others, to vote for them. */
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
