import type { UserRow } from '#/app/models';

export interface Action {
  type: string;
  payload?: unknown;
}

/** A record or list whose meaning belongs to the feature that fills the field. */
// oxlint-disable-next-line typescript/no-explicit-any -- see above
type Plain = Record<string, any>;

/** The signed-in user as the screens see it. A refresh holds fewer fields than the stored row. */
export type MyUser = Partial<UserRow> & Pick<UserRow, 'email' | 'company'>;

/** One page of the day's check-in: a question as the back end prepared it, or a welcome page. */
export interface QuestionItem {
  key: string;
  page: number;
  show: boolean;
  introduce: boolean;
  doubletab?: boolean;
  light_color?: string;
  dark_color?: string;
  // oxlint-disable-next-line typescript/no-explicit-any -- the question's own fields; their meaning stands in the questions feature
  [field: string]: any;
}

export interface Auth {
  email: string;
  user: unknown;
  loading: boolean;
  error?: string;
  errorsms?: string;
}

export interface ScanQrcode {
  first: string;
  second: string;
  third: string;
  fourth: string;
  loading: boolean;
  error?: string;
  user: unknown;
  count_error: number;
  myUser?: MyUser;
  comment: unknown;
  reloadcomment: unknown;
  effort: number;
  toneAnalyse: unknown[];
  efforts: unknown;
  toneAnalyses: unknown;
  sparknotiinappios: unknown[];
  avatarcheckinnoti: string;
  powerSkill: unknown[];
  powerSkillLoading: boolean;
  core_value: unknown[];
  notiMessage: number;
}

export interface Main {
  current_page: number;
  page: number;
  totalPage: number;
  questions: QuestionItem[];
  language: string;
  sound: boolean;
  animate: boolean;
  congratulations: Plain[];
  message: Plain[];
  message_translate: Plain;
  messagereload: string;
  messagenotify: boolean;
  congratscard: Plain;
  newreaction: Plain;
  /** Milliseconds; empty before the first scene that measures. */
  startDate: number | '';
  messageinput: Plain;
  emailprofile: string;
  emailprofile2: string | null;
  universityreload: string;
  rewards?: Plain;
  reply_rate_msg?: 'Y' | 'N';
  datarequest?: Plain;
  dataclass: Plain;
  user_running: string;
  select_house_done: boolean;
  houses: string;
  back_running: boolean;
  townhallreload: boolean;
  helper_msg: unknown;
  total_reply_msg: number;
  scroll_header: number;
  classdetailreload: string;
  datatag: Plain[];
  isModalContactUs: boolean;
  isModalFilterVisible: boolean;
  giftcointownhall: Plain;
  signup_classroom: Plain;
  reload_classroom_topic: boolean;
  guide_profile: boolean;
  show_gift_toast_townhall: boolean;
  comment_name: string;
  reload_topic_page: boolean;
  select_achievement: string | null;
  filter: Plain | null;
  mission_houses: Plain[];
  fetch_resolve_mission: boolean;
  updateModalFilter: boolean;
  filterupdate: Plain[];
  refresh_reward: boolean;
  approvals: Plain[];
  modal_emoji: boolean;
  modal_language: boolean;
  message_options: boolean;
  message_copy: unknown;
  initiate_id: string;
  initiate_id2: string;
  translate: boolean;
  translate_label: boolean;
  reply_insights: Plain;
  isModalDirectMgr: boolean;
  isModalAddMyDirect: boolean;
  isModalEditMyDirect: boolean;
  editMyDirect: unknown;
  isModalIntegrations: boolean;
  integrationChanged: boolean;
  direct_report: Plain[];
  direct_report_qty_unreply: Plain[];
  loading_message: boolean;
  isModalDateRankPicker: boolean;
  modal_teamfeedback: boolean;
  dateRange: Plain;
  all_users: Plain[];
  conversation: Plain;
  modal_stats: boolean;
}
