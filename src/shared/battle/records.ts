/** What a mission asks for, in English, in Thai, and by language code. */
export interface MissionTexts {
  title_en?: string;
  title_th?: string;
  titles?: Readonly<Record<string, string>>;
  description_en?: string;
  description_th?: string;
  descriptions?: Readonly<Record<string, string>>;
}

/** Somebody who has opened the votes of a mission, and when they last did. */
export interface Visit {
  email: string;
  updatetime: string;
  timezone?: number;
}

/** What the houses do in a week. Times in all these records are those of whoever wrote them, whose time zone newer ones name. */
export interface Mission extends MissionTexts {
  mission_id: string;
  active: boolean;
  createdate: string;
  /** What an entry is worth before anybody has voted for it. */
  xp: number;
  /** "upload_image" for photos; anything else is drawn. */
  type: string;
  icon_image?: string;
  cover_image?: string;
  cover_image_transparent?: string;
  users?: readonly Visit[];
}

/** A mission as an entry remembers it, with its texts in the entrant's language. */
export interface MissionCopy extends Omit<Mission, 'users'> {
  title: string;
  description: string;
}

/** Somebody's picture for a mission. */
export interface Entry {
  mission_id: string;
  company: string;
  create_user: string;
  create_name: string;
  team_name?: string | null;
  house: string;
  create_date: string;
  timezone?: number;
  caption: string;
  images: string;
  images_small?: string;
  /** As it was when the picture was sent. */
  mission?: MissionCopy;
  /** The back end sums it from the vote records. */
  vote: number;
  /** Which of the entrant's entries it is. */
  qty?: number;
  /** Who has voted, skipped it or reported it. */
  usersvote?: readonly string[];
  /** Phones count them as they vote. */
  megavote_count?: number;
  updatedate?: string;
  report?: boolean;
  report_date?: string;
}

/** What somebody has given an entry. */
export interface EntryVote {
  vote: number;
  email: string;
  company: string;
  createdate: string;
  timezone?: number;
  name: string;
}

/** What a house has gathered in a mission. */
export interface HouseScore {
  company: string;
  mission_id: string;
  house: string;
  vote: number;
  /** Until the next mission opens. */
  active: boolean;
}

/** How a mission has ended. */
export interface Result extends Omit<Mission, 'active' | 'users' | 'type'> {
  company: string;
  /** Keys of the houses, the winner first. */
  house: readonly string[];
  house_data: readonly { house: string; vote: number }[];
  /** Who has seen it. */
  users?: readonly string[];
}

/** What a moderator has decided about a reported entry. */
export interface Decision extends Entry {
  id: string;
  createdate: string;
  /** Only when the entry was deleted. */
  type?: 'delete';
}

/** How many mega votes somebody starts with, and gets for a coin. */
export const MEGA_VOTES = 2;

export const entriesPath = 'mission_users';
export const houseScoresPath = 'mission_house';
export const resultsPath = 'mission_complete';
export const decisionsPath = 'mission_users_resolve';
export const missionsPath = (company: string): string => `mission_company/${company}/mission`;
export const missionPath = (company: string, mission: string): string => `${missionsPath(company)}/${mission}`;
export const entryId = (mission: string, email: string): string => `${mission}-${email}`;
export const entryPath = (id: string): string => `${entriesPath}/${id}`;
export const votesPath = (id: string): string => `${entryPath(id)}/vote`;
export const votePath = (id: string, email: string): string => `${votesPath(id)}/${email}`;
export const resultPath = (company: string, mission: string): string => `${resultsPath}/${company}${mission}`;
export const picturePath = (company: string, id: string, name: string): string => `mission/${company}/${id}/${name}`;
