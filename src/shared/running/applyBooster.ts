import { changedRunners } from './boostedDays';
import { boosterEvents } from './boosterEvents';
import { boosterOf } from './boosters';
import { dayPath, type Runner, type RunningDay, runnerPath, type Stock, stockPath } from './records';
import { type BoosterUse, type Refusal, refusalReason } from './refusal';
import { unmarked } from './state';

/** All that one use changes: whole documents by their paths, and new ones by their collections. */
export interface BoosterChanges {
  documents: Record<string, Runner | RunningDay | Stock>;
  added: { collection: string; data: object }[];
  /** The days by which standings are to be worked out again. */
  days: Pick<RunningDay, 'email' | 'date'>[];
}

/** Uses a booster: everything that changes, or why it cannot be used. */
export function applyBooster(use: BoosterUse): BoosterChanges | Refusal {
  const { avatar, stage, stock, user, last, timeOf } = use;
  const booster = boosterOf(avatar);
  const refused = refusalReason(use);
  if (refused || !booster) return refused ?? 'none left';
  // Whom the last one hit is forgotten with this use, and older phones show a mark until somebody clears it.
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
