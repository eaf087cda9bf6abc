import type { Mission } from '#/shared/battle/records';
import { momentOf } from '#/shared/time';
import { type MissionName, missions } from '../../../art/pieces/missions/texts';
import type { Cloud } from '../feature';
import { uploadPicture } from '../pictures';
import { timezoneOf } from '../records';

/** Missions in order, alternating between photos and drawings. After the last one the first follows. */
const order: readonly MissionName[] = [
  'printer',
  'faces',
  'monday',
  'pets',
  'hero',
  'desk',
  'manager',
  'food',
  'commute',
  'fixes',
];

export const missionNameAt = (index: number): MissionName => order[index % order.length] as MissionName;

/** Mission ids contain the opening day and the name: "2026-03-02-desk". */
export const missionId = (name: MissionName, opened: string): string => `${opened.slice(0, 10)}-${name}`;
export const missionNameOf = (id: string): MissionName => id.slice(11) as MissionName;

/** Converts a time "YYYY-MM-DD HH:mm:ss" in the company's time zone, in which missions open and close. */
export const companyMoment = (cloud: Cloud, company: string, time: string): Date =>
  momentOf(time, timezoneOf(cloud, { company }));

const addressOf = (cloud: Cloud, name: MissionName, file: string): string | undefined =>
  uploadPicture(cloud, `images/missions/${name}/${file}`);

/** The URL of the picture of an entry. */
export const entryPicture = (cloud: Cloud, name: MissionName, entry: string): string =>
  addressOf(cloud, name, `${entry}.${missions[name].type === 'drawing' ? 'png' : 'jpg'}`) ?? '';

const XP = 10;

export function missionOf(cloud: Cloud, name: MissionName, opened: string): Mission {
  const { type, title, description } = missions[name];
  return {
    mission_id: missionId(name, opened),
    active: true,
    createdate: opened,
    xp: XP,
    type,
    title_en: title.en,
    title_th: title.th,
    description_en: description.en,
    description_th: description.th,
    icon_image: addressOf(cloud, name, 'icon.png'),
    cover_image: addressOf(cloud, name, 'cover.jpg'),
    cover_image_transparent: addressOf(cloud, name, 'cover_transparent.png'),
  };
}
