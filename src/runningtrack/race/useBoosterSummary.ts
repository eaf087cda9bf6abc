import type { RankedRunner } from '#/shared/running/records';
import { boosterLine } from '#/shared/running/state';
import { useToday } from '#/shared/time/clock';
import { useRunnerToday } from './runner';
import { usePosition } from './standings';

/**
 * Returns the text and colour of the user's booster effect. It is computed here, because the back end updates the list
 * later.
 */
export function useBoosterSummary(): Pick<RankedRunner, 'booster_desc' | 'booster_color'> | undefined {
  const runner = useRunnerToday();
  const listed = usePosition('daily')?.own;
  const today = useToday();
  return runner ? boosterLine(runner, today, 'felt') : listed;
}
