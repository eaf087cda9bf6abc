import { type ConfigRow, models } from './index';

/**
 * The id and type of each row of the schema `config`. Don't change a released one: after the update the app would not
 * find its data.
 */
const registry = {
  healthStart: [1, 'start_running_track_date'],
  houseRaces: [2, 'house'],
  trackBackground: [7, 'bg_running_track'],
  seenRewards: [8, 'noti_gift'],
  seenHouseActivity: [9, 'noti_house'],
  seenSessions: [10, 'noti_university'],
  seenSignUps: [11, 'noti_university2'],
  seenHouseRank: [12, 'noti_runningtrack'],
  seenMonthStart: [13, 'noti_runningtrack2'],
  feedbackHelpConfirmed: [14, 'check_click'],
  houseLevelToast: [15, 'toast'],
  seenTownHall: [17, 'noti_townhall'],
  inboxGuide: [18, 'guide_my_messages'],
  newComment: [19, 'notification_townhall_new_comment'],
  newReply: [20, 'notification_townhall_new_reply'],
  newMention: [21, 'notification_townhall_new_mention'],
  seenHouseLevel: [22, 'noti_house'],
  coinsToday: [23, 'count_coins_daily_questions'],
  runnerDistance: [24, 'running_track_distance_user'],
  activeBooster: [25, 'running_track_use_booster'],
  townHallGuide: [26, 'guide_townhall'],
  distanceToday: [27, 'running_track_day_distance'],
  profileTooltip: [30, 'tootip_profile'],
  universityLetter: [31, 'session_topic'],
  happinessFollowUp: [32, 'followupHappiness'],
  trackStages: [34, 'runningtrack_stage'],
  lastMonthRunners: [35, 'winner3lastmonth'],
  lastMonthHouses: [36, 'winnerhouse3lastmonth'],
  trackMonthNotice: [37, 'modalRunningTrackNoti'],
  companySkills: [38, 'excel'],
  villageNews: [39, 'townhall'],
  stadiumVisit: [40, 'notification_battle_stadium'],
  megaVoteGuide: [41, 'tutorial_mega_vote'],
  profileActivity: [42, 'excel'],
  recognitionGuide: [43, 'guide_recognition'],
  leaderboardUsers: [44, 'usersdataprofile'],
  singleSelection: [45, 'modal_singleselection'],
  directReports: [46, 'fab_direct_report'],
  recognitionSummary: [47, 'summary_recognition'],
  summaryDate: [48, 'summary_date'],
  leadingHouses: [49, 'running_track_month_house'],
} as const satisfies Record<string, readonly [number, string]>;

export type ConfigName = keyof typeof registry;

export const isConfigName = (name: string): name is ConfigName => Object.hasOwn(registry, name);

export const readConfig = (name: ConfigName): ConfigRow | undefined => models.get('config', registry[name][0]);

/** Changes the given fields of a row. If the device can't store them, they're lost and a warning is logged. */
export function saveConfig(name: ConfigName, values: Partial<Omit<ConfigRow, 'id' | 'type'>>): void {
  const [id, type] = registry[name];
  models.tryWrite(() => models.upsert('config', { id, type, ...values }), `Error on config ${id}`);
}
