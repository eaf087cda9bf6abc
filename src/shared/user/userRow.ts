import type { UserRow } from '#/app/models';
import { numberOr } from '#/shared/records/numberOr';
import { textOr } from '#/shared/records/textOr';
import type { UserRecord } from '#/shared/records/userRecord';

const FIRST_AVATAR = '1yP2yroWDMmWCCtpu6xu';

/** Values of the company for fields that the user's record lacks. */
interface Defaults {
  timezone?: unknown;
  country?: unknown;
  language?: string;
}

const integerOr = (fallback: number, value: unknown) => Math.trunc(numberOr(fallback, value));

/** Builds the device's row from the user's record. Throws if the record has no e-mail address or company. */
export function userRow(record: UserRecord, team: string | null, defaults: Defaults = {}) {
  const email = textOr(null, record.email);
  const company = textOr(null, record.company);
  if (!email || !company) throw new Error('The user record lacks its e-mail address or company');
  const past30days = record.engagement?.past30days;
  return {
    email,
    firstname: textOr('', record.firstname),
    lastname: textOr('', record.lastname),
    profilepic: textOr(null, record.profilepic),
    boss: textOr(null, record.boss),
    gem: integerOr(0, record.gem),
    coin: integerOr(0, record.coin),
    company,
    team: textOr(null, team),
    team_id: textOr(null, record.team),
    language: textOr(defaults.language ?? 'en', record.language),
    get_question: textOr('Y', record.get_question),
    house_id: textOr('', record.house),
    avatar: integerOr(0, record.avatar),
    birthday: textOr('', record.birthday),
    user_type: textOr(null, record.user_type),
    avatar_id: textOr(FIRST_AVATAR, record.avatar_id),
    perfect_week_streak: integerOr(0, record.perfect_week_streak),
    perfect_feedback: integerOr(0, record.perfect_feedback),
    super_feedback: integerOr(0, record.super_feedback),
    super_recognition: integerOr(0, record.super_recognition),
    existing: textOr('', record.existing),
    workdate: textOr('', record.workdate),
    q1: record.q1 === true,
    q2: record.q2 === true,
    q3: record.q3 === true,
    q4: record.q4 === true,
    q5: record.q5 === true,
    sound: record.sound !== false,
    animate: record.animate !== false,
    timezone: numberOr(7, record.timezone, defaults.timezone),
    country: textOr(textOr('TH', defaults.country), record.country),
    submit_mission: integerOr(0, record.submit_mission),
    introduce: textOr('', record.introduce),
    engagement_color: textOr('', past30days?.progress_color),
    engagement_percent: numberOr(0, past30days?.progress),
    isManager: record.powerup?.onegem !== undefined && record.powerup.onegem !== null,
  } satisfies Partial<UserRow>;
}
