import type { RankedRunner } from '#/shared/running/records';
import { boosterLine } from '#/shared/running/state';
import { useToday } from '#/shared/time/clock';
import { useRunnerToday } from './runner';
import { usePosition } from './standings';

/** What today's list says of the user's boosters; the user reads it before the back end has written it there. */
export function useBoosterSummary(): Pick<RankedRunner, 'booster_desc' | 'booster_color'> | undefined {
  const runner = useRunnerToday();
  const listed = usePosition('daily')?.own;
  const today = useToday();
  return runner ? boosterLine(runner, today, 'felt') : listed;
}
