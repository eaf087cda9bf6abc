import type { PropsOf, SceneProps } from '../src/app/router/props';
import { type SceneKey, scenes } from '../src/app/router/scenes';
import { namedHouses } from '../src/shared/houses/named';
import { developerScenes } from '../src/shell/developerScenes';
import type { Company } from './company';

const emma = 'employee@demo.test';
const manager = 'manager@demo.test';
const admin = 'admin@demo.test';
const signedOut = '';
const { house_id } = namedHouses.leonos;

const mission = async (company: Company) => {
  const { id: mission_id, ...rest } = await company.documentOf('mission_company/demo/mission', { active: true });
  return { ...rest, mission_id };
};
const post = (type: string) => async (company: Company) => ({
  data: await company.documentOf('townhall', { type, delete: false, comment_disable: false }),
});
const session = { value: { class_id: 'sketching' } };
const answers = (count: number) => ({ answers: Array.from({ length: count }, () => 1) });

type Given<Key extends SceneKey> = SceneProps<Key> | ((company: Company) => Promise<SceneProps<Key>>);
type OpensWithNothing = { [Key in SceneKey]: [] extends PropsOf<Key> ? Key : never }[SceneKey];

/** Props for the scenes that show nothing without them. */
const props: { [Key in Exclude<SceneKey, OpensWithNothing>]: Given<Key> } & {
  [Key in OpensWithNothing]?: Given<Key>;
} = {
  scanqrcode: { keyId: 'key', email: emma },
  powerskillmain: {
    gotLevel: [{ level: 1, point: 50 }],
    level: { one: { level: 1, point: 50 }, two: { level: 2, point: 100 } },
    milestone_type: 'ps_empathy',
    page: 0,
  },
  quiz5: { value: { point: 1 } },
  quiz5c1: { value: { point: 3 } },
  giftcongrate: { value: { user_send: 'Nina Kay', reward_name: 'Coffee' } },
  leadershipcongrate: { value: {}, type: 'courage', medalname: 'Courage' },
  profileview: { email: manager },
  profilebadges: { email: emma },
  profilestreakall: { email: emma, id: 'recog_count' },
  rewarddetails: async (company) => {
    const item = await company.documentOf('redeem_rewards', { email: emma });
    const key = String(item.reward);
    const reward = await company.valueAt<{ filepath: string }>(`rewards_company/demo/${key}`);
    return { item, reward_item: { ...reward, key, img: company.fileAddress(reward.filepath) } };
  },
  topicView: post('topic'),
  plaintalk: async (company) => (await post('topic')(company)).data,
  pollView: post('poll'),
  checklistview: post('checklist'),
  checkedlistuser: { users: [emma], sum_all: 2, _val: 1, text_status: 'checked this option', item_title: 'Lunch' },
  runningtrackstages: { total_distance: 20_000 },
  houses: { house_id },
  housemembers: { house_id },
  otherHouses: { house_id },
  housecongrate: { house_id },
  housewelcome: { house_id, house_name: 'Leonos' },
  housequiz2: answers(1),
  housequiz3: answers(2),
  housequiz4: answers(3),
  housequiz5: answers(4),
  housequiz6: answers(5),
  housequiz7: answers(6),
  housequiz8: answers(7),
  housequiz9: answers(8),
  housebirthday: answers(9),
  universitydetailclass: session,
  coinrecipients: session,
  universitytopicdetail: { id: 'demo-feedback' },
  viewallmembers: { title: 'Attendees', signup: [{ email: emma }] },
  missionvote: async (company) => ({ item: await mission(company) }),
  sketchcanvas: async (company) => ({ item: await mission(company) }),
  missionsubmit: async (company) => ({
    item: await mission(company),
    imagePath: { uri: '/favicon.ico', name: 'drawing.png', type: 'image/png' },
  }),
  missiondetail: async (company) => ({ id: (await company.documentOf('mission_users', {})).id }),
  missionleaderboard: async (company) => {
    const { mission_id } = await mission(company);
    const [first] = await company.documentsOf('mission_users', { mission_id });
    return { data: [{ ...first, id: 'first', rank: 1 }], mydata: { rank: '-' }, mission: { mission_id } };
  },
  previouswinnerdetail: async (company) => {
    const { id, ...item } = await company.documentOf('mission_complete', { company: 'demo' });
    return { item: { ...item, mission_id: String(item.mission_id) } };
  },
  flagsubmission: async (company) => ({ mission_id: (await mission(company)).mission_id }),
};

const viewers: Partial<Record<SceneKey, string>> = {
  login: signedOut,
  powerup1gem2: manager,
  coinrecipients: admin,
  flagsubmission: admin,
};

/** Returns the user with whom a scene opens. Emma can open most. */
export const viewerOf = (scene: SceneKey): string => viewers[scene] ?? emma;

/** Returns the props with which a scene opens. */
export async function propsOf<Key extends SceneKey>(scene: Key, company: Company): Promise<SceneProps<Key>> {
  const given = props[scene];
  return (typeof given === 'function' ? await given(company) : given) as SceneProps<Key>;
}

/** All scenes for users, without the start, which closes itself. */
export const usersScenes = (Object.keys(scenes) as SceneKey[]).filter(
  (key) => key !== 'main' && !(key in developerScenes),
);
