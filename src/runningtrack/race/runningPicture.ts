import { FIRST_AVATAR } from '#/shared/running/boosters';
import type { RankedRunner } from '#/shared/running/records';
import type { NumberedStage } from '#/shared/running/stages';
import { findRunnerRow, NO_BOOSTERS } from './position';

/** Returns a runner's picture, which shows the booster if today's list has one. Past selves have none. */
export function runningPicture(
  stages: readonly NumberedStage[],
  today: readonly RankedRunner[],
  { email, avatar_id }: Pick<RankedRunner, 'email' | 'avatar_id'>,
): string | undefined {
  const own = stages.find(({ key }) => key === avatar_id);
  const first = stages.find(({ key }) => key === FIRST_AVATAR)?.fileurl_avatar_running_no_skill;
  const booster = findRunnerRow(today, email)?.booster_desc;
  const boosted = booster && booster !== NO_BOOSTERS;
  return (boosted ? own?.fileurl_avatar_running : own?.fileurl_avatar_running_no_skill) ?? first;
}
