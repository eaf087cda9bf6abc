import { countDocuments, type DocumentQuery, findDocuments } from '#/shared/records/documents';
import { type Mission, missionsPath } from './records';

const active = ['active', '==', true] as const;

/** The mission that the houses are at; null between two. It holds everybody who has opened its votes, and may take a while. */
export async function readRunningMission(company: string): Promise<Mission | null> {
  const [mission] = await findDocuments<Mission>(missionsPath(company), { where: [active], limit: 1 });
  return mission?.data ?? null;
}

/** Whether a mission runs, or this one does. */
export async function isRunning(company: string, mission?: string): Promise<boolean> {
  const where: DocumentQuery['where'] = mission === undefined ? [active] : [active, ['mission_id', '==', mission]];
  return (await countDocuments(missionsPath(company), { where })) > 0;
}
