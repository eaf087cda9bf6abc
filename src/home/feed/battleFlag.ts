import { findDocuments, readDocument } from '#/shared/records/documents';

interface BattleFlag {
  /** The house that leads the present battle. */
  leader: string;
  /** The house that has won it, once its result is known. */
  winner?: string;
}

/** Whose flag flies over the village; nothing while no house has a vote. Of equal houses the first one leads. */
export async function getFlagBattleMode(company: string): Promise<BattleFlag | null> {
  const missions = await findDocuments('mission_house', {
    where: [
      ['company', '==', company],
      ['active', '==', true],
    ],
  });
  const votesOf = ({ data }: (typeof missions)[number]) => Number(data.vote) || 0;
  const highest = Math.max(0, ...missions.map(votesOf));
  const leader = missions.find((mission) => highest > 0 && votesOf(mission) === highest)?.data;
  if (!leader) return null;
  const result = leader.mission_id && (await readDocument(`mission_complete/${company}${leader.mission_id}`));
  return { leader: leader.house, winner: result?.house?.[0] };
}
