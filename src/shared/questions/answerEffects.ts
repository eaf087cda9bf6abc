import type { UserRow } from '#/app/models';
import { inBackground } from '#/shared/inBackground';
import { type LevelUp, noteLevelUp } from '#/shared/powerSkills/levelUps';
import { POSSIBLE_POINTS } from '#/shared/powerSkills/points';
import { createValue, incrementValue, type Stored } from '#/shared/records/realtimeDatabase';
import { requestOnce } from '#/shared/records/requestOnce';
import { userPath } from '#/shared/records/user';
import { currentUser } from '#/shared/user';
import { saveTone } from '#/shared/writing/saveTone';

/** What happens once the answer has closed its question. Plain values only: the outbox stores them on the device. */
export interface AnswerEffects {
  /**
   * The skill that the question trains, and the points that the answer has earned in it. A skipped question has no
   * `earned`.
   */
  skill?: string;
  earned?: number;
  /** The levels that these points have reached. */
  levels?: LevelUp;
  /** The tone of the answer, and the id of its question in the question bank. */
  tone?: Stored & { quest_id: string };
}

/**
 * Adds to the skill's total on the server, so that what the back end adds at the same time is kept. `point` must exist,
 * because the back end adds to it too.
 */
async function raiseSkillTotal(email: string, skill: string): Promise<void> {
  const at = (field: string) => userPath(email, 'power_tag', skill, field);
  await Promise.all([createValue(at('point'), 0), incrementValue(at('point_total'), POSSIBLE_POINTS)]);
}

/**
 * Applies the effects of an answer that has closed its question. Another user may have signed in since it was given.
 */
export function applyAnswerEffects(user: UserRow, key: string, { skill, earned, levels, tone }: AnswerEffects): void {
  if (skill && earned !== undefined) void requestOnce('power_tag', user.email, { tag: skill, point: earned }, key);
  else if (skill) inBackground(raiseSkillTotal(user.email, skill), 'The possible points were not counted');
  if (levels && currentUser()?.email === user.email) noteLevelUp(levels);
  if (tone) saveTone(user, tone.quest_id, tone, tone.date.slice(0, 10));
}
