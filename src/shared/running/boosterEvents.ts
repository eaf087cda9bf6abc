import { getFormatName, shortName } from '#/shared/people/names';
import { activeMark } from './activeBoosters';
import { isShielded } from './boostedDays';
import type { Booster } from './boosters';
import { eventsPath, logPath, type RunnerEvent } from './records';
import type { BoosterUse } from './refusal';

interface News {
  to: string;
  en: string;
  th: string;
}

/** Returns the news for a runner whose booster had no effect because of a Shield, or was ended by a Heal. */
function failedBoosterNews({ kind }: Booster, { user, target, timeOf }: BoosterUse, by: string): News[] {
  const mark = activeMark(user.runner, timeOf(user.runner.email));
  const [author, stunner] = [user.runner.act_email, target?.runner.act_email];
  if (kind === 'Shield' && author && (mark === 'Stun' || mark === 'Swap')) {
    const [verb, thai] = mark === 'Stun' ? ['stun', 'สตั๊นของคุณ'] : ['swap', 'สลับระยะของคุณ'];
    const en = `Your ${verb} did not work on @${by} becauase they have their shield on!`;
    return [{ to: author, en, th: `การ${thai}ที่ใช้ใส่ @${by} ถูกยกเลิก เพราะเขาป้องตัวเอง!` }];
  }
  if (kind === 'Heal' && stunner) {
    const whom = shortName(target?.runner.name ?? '');
    const en = `Your stun on @${whom} has been disabled becauase @${by} healed them`;
    return [{ to: stunner, en, th: `การสตั๊นของคุณที่ใช้ใส่ @${whom} ถูกยกเลิก เพราะ @${by} ช่วยรักษาเขา` }];
  }
  return [];
}

/** Returns the news for other runners and the log entries of a use. */
export function boosterEvents(booster: Booster, use: BoosterUse): { collection: string; data: object }[] {
  const { avatar, stage, user, target, timeOf } = use;
  const by = getFormatName(user.runner.name ?? '');
  /** The date is the reader's: each runner looks for news of their own date. */
  const aboutFor = (reader: string) => {
    const update_date = timeOf(reader);
    return { boost_key: avatar, boost_date: update_date.slice(0, 10), boost_email: user.runner.email, update_date };
  };
  const log = {
    boost_name: stage.booster_name,
    type: 'booster',
    ...(booster.kind === 'Heal' && { user_stun: target?.runner.email }),
  };
  const news = failedBoosterNews(booster, use, by);
  if (target && booster.notification && !isShielded(booster.kind, use)) {
    const [en, th] = booster.notification;
    news.push({ to: target.runner.email, en: `@${by} ${en}`, th: `@${by} ${th}` });
  }
  const events = news.map(({ to, en, th }) => {
    const data: RunnerEvent = {
      ...aboutFor(to),
      type: 'booster',
      boost_head: `${stage.booster_name}!`,
      boost_text: th,
      boost_text_en: en,
      boost_url: stage.fileurl_booster_active ?? '',
    };
    return { collection: eventsPath(to), data };
  });
  const logs = [...news.map(({ to }) => to), user.runner.email].map((email) => ({
    collection: logPath(email),
    data: { ...aboutFor(email), ...log },
  }));
  return [...events, ...logs];
}
