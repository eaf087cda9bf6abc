import type { RunnerEvent, Stage } from './records';

export interface NumberedStage extends Stage {
  key: string;
  /** Position on the track. The first two avatars, -1 and 0, are available from the start. */
  no: number;
  distance: number;
  /** The runner has not reached this stage yet. */
  lock: boolean;
}

/** Returns the stages in the order of the track. Those beyond the runner's distance are locked. */
export const stagesAt = (stages: readonly { id: string; data: Stage }[], metres: number): NumberedStage[] =>
  stages
    .map(({ id, data }) => ({ ...data, key: id, distance: data.distance ?? 0 }))
    .sort((a, b) => a.distance - b.distance || (a.key < b.key ? -1 : 1))
    .map((stage, index) => ({ ...stage, no: index - 1, lock: stage.distance > metres / 1000 }));

/** Returns the next stage that the runner will reach; undefined after the last. */
export const nextStage = (stages: readonly NumberedStage[]): NumberedStage | undefined =>
  stages.find(({ lock }) => lock);

/**
 * Returns the new value for `stages_key`, and the stage to announce. Returns undefined if the stored value is up to
 * date, or the runner has not reached that stage yet.
 */
export function passedStage(
  stages: readonly NumberedStage[],
  stored: string | undefined,
): { stages_key: string; passed?: NumberedStage } | undefined {
  const stages_key = nextStage(stages)?.key ?? 'limit';
  const passed = stages.find(({ key }) => key === stored);
  if (stored === stages_key || passed?.lock) return undefined;
  return { stages_key, ...(passed && { passed }) };
}

const texts = {
  reward: {
    boost_text: 'ว้าว! คุณผ่านด่านทดสอบทั้งหมดแล้ว ทางทีมงานจะจัดส่ง Brevola Medal ไปให้คุณเร็วๆ นี้',
    boost_text_en:
      "You completed all of the stages, that's incredible! We'll be sending a medal to you to mark this achievement",
  },
  avatar: {
    boost_text: 'คุณเพิ่งปลดล็อคสเตจและอวาตาร์อันใหม่ ไปที่หน้าเลือกอวาตาร์กันเลย!',
    boost_text_en: 'You just unlocked a new stage and capture a new avatar! Learn more here…',
  },
};

/** Returns the event and the log entry for a stage that the runner has reached. */
export function stageNews(
  passed: NumberedStage,
  next: NumberedStage | undefined,
  { email, company, distance = 0 }: { email: string; company: string; distance?: number },
  now: string,
): { event: RunnerEvent; log: object } {
  const reward = passed.type === 'reward';
  const type = reward ? 'reward' : 'stage';
  const about = { boost_key: passed.key, boost_date: now.slice(0, 10), boost_email: email, update_date: now };
  return {
    event: {
      ...about,
      type,
      boost_head: reward ? 'Congratulation!' : (passed.avatar_name_en ?? ''),
      boost_url: (reward ? passed.fileurl_reward : passed.fileurl_avatar_no_skill) ?? '',
      ...texts[passed.type],
    },
    log: {
      ...about,
      type,
      company,
      boost_name: reward ? passed.reward_name_en : passed.avatar_name_en,
      ...(next && { distance: distance / 1000, data_distance: next.distance }),
    },
  };
}
