import { changedRunners } from './boostedDays';
import { boosterEvents } from './boosterEvents';
import { boosterOf } from './boosters';
import { dayPath, type Runner, type RunningDay, runnerPath, type Stock, stockPath } from './records';
import { type BoosterUse, type Refusal, refusalReason } from './refusal';
import { unmarked } from './state';

/** Everything that one use of a booster changes: documents to set by path, and documents to add by collection. */
export interface BoosterChanges {
  documents: Record<string, Runner | RunningDay | Stock>;
  added: { collection: string; data: object }[];
  /** The days whose standings must be recalculated. */
  days: Pick<RunningDay, 'email' | 'date'>[];
}

/** Returns everything that the use of a booster changes, or why it is refused. */
export function applyBooster(use: BoosterUse): BoosterChanges | Refusal {
  const { avatar, stage, stock, user, last, timeOf } = use;
  const booster = boosterOf(avatar);
  const refused = refusalReason(use);
  if (refused || !booster) return refused ?? 'none left';
  // This use overwrites who the last target was. Older versions of the app show the booster on that runner until it is
  // cleared.
  const freed = last?.act_email === user.runner.email ? { ...last, ...unmarked } : undefined;
  const marker = use.marker && freed?.email === use.marker.runner.email ? { ...use.marker, runner: freed } : use.marker;
  const changed = changedRunners(booster.kind, { ...use, marker });
  const { booster_name, booster_name_en } = stage;
  return {
    documents: {
      ...(freed && { [runnerPath(freed.email)]: freed }),
      ...Object.fromEntries(
        changed.flatMap(({ runner, day }) => {
          const update_date = timeOf(runner.email);
          return [
            [runnerPath(runner.email), { ...runner, update_date }],
            [dayPath(runner.email, day.date), { ...day, update_date }],
          ];
        }),
      ),
      [stockPath(user.runner.email, avatar)]: { booster_name, booster_name_en, booster_qty: stock - 1 },
    },
    added: boosterEvents(booster, use),
    days: changed.map(({ runner, day }) => ({ email: runner.email, date: day.date })),
  };
}
