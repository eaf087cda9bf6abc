import { count, type Field, flag, integer, optionalText, real, text } from './fields';

type Fields = Record<string, Field<unknown>>;
type Schema<F extends Fields> = { key?: keyof F & string; fields: F };

const schema = <F extends Fields>(key: (keyof F & string) | undefined, fields: F): Schema<F> => ({ key, fields });

const optionalTexts = <K extends string>(...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, optionalText])) as Record<K, Field<string | null>>;
const counts = <K extends string>(...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, count()])) as Record<K, Field<number>>;
const reals = <K extends string>(...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, real])) as Record<K, Field<number>>;

const commentThread = schema('key', { key: text, ...optionalTexts('data', 'datasub', 'likeusers', 'user_image') });

/** Schemas of all rows that the app stores on the device. A schema without a key can have equal rows. */
export const schemas = {
  UserLogin: schema('email', {
    email: text,
    firstname: text,
    lastname: text,
    ...optionalTexts('profilepic', 'boss'),
    ...counts('gem', 'coin'),
    company: text,
    ...optionalTexts('team', 'team_id'),
    language: text,
    get_question: text,
    ...optionalTexts('get_googlefit', 'get_googlefit2', 'get_googlefit2_date', 'house_id'),
    avatar: count(),
    ...optionalTexts('birthday', 'user_type', 'avatar_id'),
    ...counts('perfect_week_streak', 'perfect_feedback', 'super_feedback', 'super_recognition'),
    ...optionalTexts('existing', 'workdate'),
    q1: flag(false),
    q2: flag(false),
    q3: flag(false),
    q4: flag(false),
    q5: flag(false),
    q6: flag(false),
    sound: flag(true),
    animate: flag(true),
    ...counts(
      'happiness',
      'ambassadorship',
      'company_alignment',
      'feedback',
      'personal_growth',
      'recognition',
      'relationship_with_colleagues',
      'relationship_with_managers',
      'satisfaction',
      'wellness',
      'introspection',
    ),
    timezone: { ...real, fallback: 7 },
    country: optionalText,
    submit_mission: count(),
    ...optionalTexts('introduce', 'engagement_color'),
    engagement_percent: real,
    star: count(),
    isManager: flag(false),
  }),
  running_track: schema(undefined, {
    type: text,
    distance: real,
    email: text,
    profilepic: optionalText,
    avatar: count(),
    ...optionalTexts('avatar_url', 'avatar_url_skill'),
    boost: count(),
    boost_date: optionalText,
    select: count(),
  }),
  activity_feed: schema('id', { id: integer, data: text }),
  map: schema('id', {
    id: integer,
    ...reals('positionX', 'positionY', 'scale'),
    ...counts('xp', 'xp_want'),
    house_name: optionalText,
    level: count(1),
    from: text,
  }),
  tutorial: schema('id', { id: integer, type: text, value: count() }),
  config: schema('id', {
    id: integer,
    type: text,
    ...optionalTexts('key', 'name', 'color'),
    value: count(),
    ...reals('distance', 'distance_want', '_distance'),
    valuestring: optionalText,
  }),
  house: schema('id', {
    id: integer,
    ...optionalTexts('about_th', 'about_en', 'work_th', 'work_en', 'members', 'fileurl_house_image'),
    ...counts('house_xp', 'house_xp_want'),
    xp_width: real,
    house_member: count(),
    ...optionalTexts('house_update', 'user_image'),
  }),
  running_track_stage: schema(undefined, {
    key: text,
    stage: count(1),
    distance: real,
    ...optionalTexts('stages_name', 'stages_name_en', 'light_color', 'dark_color', 'avatar_url', 'bg_url'),
    ...optionalTexts('avatar_name', 'avatar_names', 'avatar_desc', 'avatar_desc_en', 'avatar_descs'),
  }),
  running_track_booster: schema(undefined, {
    key: text,
    ...optionalTexts('avatar_name', 'avatar_name_en', 'avatar_lg_desc', 'avatar_lg_desc_en', 'avatar_lg_descs'),
    ...optionalTexts('booster_name', 'booster_name_en', 'booster_desc', 'booster_desc_en', 'booster_descs'),
    booster_qty: count(),
    booster_target: optionalText,
    booster_times: count(),
    booster_distance: real,
    ...optionalTexts('booster_act_email', 'booster_act_name', 'fileurl_avatar_no_skill', 'fileurl_avatar_skill'),
    ...optionalTexts('fileurl_booster_active', 'fileurl_booster_no_active'),
    ...optionalTexts('act_boost_key', 'act_boost_name', 'act_boost_name_en', 'act_boost_date'),
    act_boost_distance: real,
    ...optionalTexts('act_email', 'act_name'),
  }),
  townhall: schema('key', { key: text, data: optionalText }),
  comment_townhall: commentThread,
  comment_classroom: commentThread,
  SearchProfile: schema('email', { email: text, createdate: text }),
  PowerSkillRating: schema('key', { key: text, date: text, skill: text, ...reals('rating', 'previous_rating') }),
  PersonalFeedbackSummaryAI: schema('email', {
    email: text,
    date: text,
    overview: text,
    highlights: text,
    action: text,
  }),
  ConversationMessages: schema('email', { email: text, date: text, value: text }),
} as const;

export type SchemaName = keyof typeof schemas;
type FieldsOf<N extends SchemaName> = (typeof schemas)[N]['fields'];
type Held<F> = F extends Field<infer T> ? T : never;

export type Row<N extends SchemaName> = { readonly [K in keyof FieldsOf<N>]: Held<FieldsOf<N>[K]> };
export type UserRow = Row<'UserLogin'>;
export type ConfigRow = Row<'config'>;
