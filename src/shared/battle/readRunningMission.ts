import { findDocuments } from '#/shared/records/documents';
import { type Mission, missionsPath } from './records';

/** The mission that the houses are at; null between two. */
export async function readRunningMission(company: string): Promise<Mission | null> {
  const [mission] = await findDocuments<Mission>(missionsPath(company), { where: [['active', '==', true]], limit: 1 });
  return mission?.data ?? null;
}
