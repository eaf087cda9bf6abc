import type { UserRow } from '#/app/models';
import { inBackground } from '#/shared/inBackground';
import { type LevelUp, noteLevelUp } from '#/shared/powerSkills/levelUps';
import { POSSIBLE_POINTS } from '#/shared/powerSkills/points';
import { createValue, incrementValue, type Stored } from '#/shared/records/realtimeDatabase';
import { requestOnce } from '#/shared/records/requestOnce';
import { userPath } from '#/shared/records/user';
import { currentUser } from '#/shared/user';
import { saveTone } from '#/shared/writing/saveTone';

/** What is known of an answer, for the time when it has closed its question. Plain values: it may wait on the device. */
export interface AnswerEffects {
  /** The skill that the question trains, and the points that the answer has earned in it. A skip earns none. */
  skill?: string;
  earned?: number;
  /** The levels that they have passed. */
  levels?: LevelUp;
  /** How the answer reads, and to which question of the bank. */
  tone?: Stored & { quest_id: string };
}

/** Raises one total on the server: what the back end has added meanwhile stays. It needs points that it can add to. */
async function raiseSkillTotal(email: string, skill: string): Promise<void> {
  const at = (field: string) => userPath(email, 'power_tag', skill, field);
  await Promise.all([createValue(at('point'), 0), incrementValue(at('point_total'), POSSIBLE_POINTS)]);
}

/** An answer has closed the question with this key. Its user may have signed out meanwhile, and somebody else in. */
export function applyAnswerEffects(user: UserRow, key: string, { skill, earned, levels, tone }: AnswerEffects): void {
  if (skill && earned !== undefined) void requestOnce('power_tag', user.email, { tag: skill, point: earned }, key);
  else if (skill) inBackground(raiseSkillTotal(user.email, skill), 'The possible points were not counted');
  if (levels && currentUser()?.email === user.email) noteLevelUp(levels);
  if (tone) saveTone(user, tone.quest_id, tone, tone.date.slice(0, 10));
}
