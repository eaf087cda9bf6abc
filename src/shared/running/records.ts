/** What another runner's booster did to somebody; after an own Conjure, what that turned into. */
export interface Mark {
  act_boost_key?: string;
  act_boost_name?: string;
  act_boost_name_en?: string;
  act_boost_date?: string;
  /** Metres, negative when it took some. */
  act_boost_distance?: number;
  act_email?: string;
  act_name?: string;
}

/** A runner's day. Distances are metres; days and times are those where the runner is. */
export interface RunningDay extends Mark {
  email: string;
  company: string;
  date: string;
  yearmonth?: string;
  /** What counts in the race: `distance_main` with what boosters did to it. */
  distance: number;
  /** As the phone has measured it. */
  distance_main?: number;
  update_date?: string;
  booster_key?: string;
  booster_name?: string;
  booster_name_en?: string;
  booster_update?: string;
  /** What the own booster adds, negative after a Swap with somebody slower. */
  booster_distance?: number;
  /** After an own Diplomacy: what the other runner has measured. */
  booster_distance_main?: number;
  /** On whom the own booster was used. */
  boost_act_email?: string;
  boost_act_name?: string;
  name?: string;
  /** Of the runner's house. */
  color?: string;
  /** Picked up on the track; `status` is true once the runner knows. */
  booster_today?: { booster: string; image: string; status: boolean };
  /** Only on a day that stands for a member's last month. */
  pastself?: boolean;
}

/** What is known of a runner beyond the days. */
export interface Runner extends Mark {
  email: string;
  company: string;
  name?: string;
  /** Every beginning of the names, in lower case. */
  search?: string[];
  house?: string;
  house_color?: string;
  /** All metres so far. */
  distance?: number;
  update_date?: string;
  first_date?: string;
  first_status?: boolean;
  pickup_booster_date?: string;
  pickup_booster_status?: boolean;
  /** The month's recharge is still to be told. */
  reset?: boolean;
  /** The stage that the runner is heading for, "limit" behind the last. */
  stages_key?: string;
  /** 1 after a booster was used: it holds until the end of `boost_date`. */
  boost?: number;
  boost_key?: string;
  boost_date?: string;
  boost_name?: string;
  boost_name_en?: string;
  boost_act_email?: string;
  boost_act_name?: string;
  booster_distance?: number;
}

/** News for one runner, shown on the day `boost_date`. */
export interface RunnerEvent {
  type: 'booster' | 'stage' | 'reward';
  boost_key: string;
  boost_head: string;
  boost_text: string;
  boost_text_en: string;
  boost_date: string;
  boost_url: string;
  /** Who caused it. */
  boost_email: string;
  update_date: string;
}

/** One of the track's stages: an avatar with its booster, or the reward at the end. */
export interface Stage {
  type: 'avatar' | 'reward';
  /** "Y" when the list of stages shows it. */
  status?: string;
  /** Kilometres. */
  distance?: number;
  stages_name?: string;
  stages_name_en?: string;
  light_color?: string;
  dark_color?: string;
  fileurl_background?: string;
  fileurl_avatar_no_skill?: string;
  fileurl_avatar_skill?: string;
  fileurl_avatar_running?: string;
  fileurl_avatar_running_no_skill?: string;
  fileurl_booster_active?: string;
  fileurl_booster_no_active?: string;
  fileurl_reward?: string;
  avatar_name?: string;
  avatar_name_en?: string;
  avatar_desc?: string;
  avatar_desc_en?: string;
  avatar_descs?: Record<string, string>;
  avatar_lg_desc?: string;
  avatar_lg_desc_en?: string;
  avatar_lg_descs?: Record<string, string>;
  booster_name?: string;
  booster_name_en?: string;
  booster_desc?: string;
  booster_desc_en?: string;
  booster_descs?: Record<string, string>;
  booster_qty?: number;
  booster_target?: string;
  booster_times?: number;
  reward_name?: string;
  reward_name_en?: string;
  reward_desc?: string;
  reward_desc_en?: string;
}

/** How many boosters of an avatar a runner has left. */
export interface Stock {
  booster_name?: string;
  booster_name_en?: string;
  booster_qty: number;
}

/** A line of the company's ranked lists. */
export interface RankedRunner {
  email: string;
  name: string;
  distance: number;
  rank: number;
  avatar_id?: string;
  booster_desc: string;
  booster_color?: 'positive' | 'negative';
  color: string;
  profilepic?: string;
  profilepic_gray?: string;
  /** Only on a line that stands for a member's last month. */
  pastself?: boolean;
}

export const periods = ['daily', 'weekly', 'monthly'] as const;
export type Period = (typeof periods)[number];

/** A house's race of one month. */
export interface HouseRace {
  company: string;
  /** "YYYY-MM" */
  date: string;
  house: string;
  house_name: string;
  color: string;
  /** Metres. */
  distance: number;
  /** Kilometres. */
  distance_want: number;
  xp_running_want: number;
  house_image: string;
}

export const daysPath = 'running_track_day';
export const stagesPath = 'running_track_stages';
export const houseRacesPath = 'running_track_month_house';
export const dayPath = (email: string, date: string): string => `${daysPath}/${email}-${date}`;
export const runnerPath = (email: string): string => `users_running/${email}`;
export const stockPath = (email: string, avatar: string): string => `${runnerPath(email)}/boosters/${avatar}`;
/** The month's extra boosters of somebody whom the back end has chosen. */
export const extraPath = (
  { email, company, house = '' }: Pick<Runner, 'email' | 'company' | 'house'>,
  avatar: string,
): string => `${stagesPath}/${avatar}/qty/${company}${house}-${email}`;
export const eventsPath = (email: string): string => `${runnerPath(email)}/event`;
export const logPath = (email: string): string => `${runnerPath(email)}/log`;
export const standingsPath = (company: string): string => `running_track/${company}`;
