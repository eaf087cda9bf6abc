import type { Listed } from '#/shared/running/records';
import { boosterLine } from '#/shared/running/state';
import { useToday } from '#/shared/time/clock';
import { useRunnerToday } from './runner';
import { usePlace } from './standings';

/** What today's list says of the user's boosters; the user reads it before the back end has written it there. */
export function useBoosterLine(): Pick<Listed, 'booster_desc' | 'booster_color'> | undefined {
  const runner = useRunnerToday();
  const listed = usePlace('daily')?.own;
  const today = useToday();
  return runner ? boosterLine(runner, today, 'felt') : listed;
}
