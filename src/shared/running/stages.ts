import type { RunnerEvent, Stage } from './records';

export interface NumberedStage extends Stage {
  key: string;
  /** The first two avatars are there from the start: -1 and 0. */
  no: number;
  distance: number;
  /** The runner has not come so far. */
  lock: boolean;
}

/** The stages in the order of the track, as a runner with so many metres finds them. */
export const stagesAt = (stages: readonly { id: string; data: Stage }[], metres: number): NumberedStage[] =>
  stages
    .map(({ id, data }) => ({ ...data, key: id, distance: data.distance ?? 0 }))
    .sort((a, b) => a.distance - b.distance || (a.key < b.key ? -1 : 1))
    .map((stage, index) => ({ ...stage, no: index - 1, lock: stage.distance > metres / 1000 }));

/** What the runner is heading for; nothing behind the last stage. */
export const nextStage = (stages: readonly NumberedStage[]): NumberedStage | undefined =>
  stages.find(({ lock }) => lock);

/**
 * What to store as `stages_key` in the place of what the cloud holds, and the stage to announce. Nothing while the runner
 * is still on the way to that stage.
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

/** The news of a passed stage for its runner, and the log's entry. */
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
