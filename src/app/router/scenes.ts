import type { ComponentType } from 'react';
import { developerScenes } from './developerScenes';

/**
 * How a scene opens: on top of the current one, in its place, or as the only scene of the stack
 * (a check-in or a sign-in must leave no way back into what was there before).
 */
type Opening = 'push' | 'replace' | 'only';

// oxlint-disable-next-line typescript/no-explicit-any -- each scene declares its own props; callers are checked by SceneProps
type Load = () => Promise<ComponentType<any>>;

export interface SceneEntry {
  opening: Opening;
  /** Absent while the scene is not built, and for the first scenes, which the router holds itself. */
  load?: Load;
}

const push = (load?: Load): SceneEntry => ({ opening: 'push', load });
const replace = (load?: Load): SceneEntry => ({ opening: 'replace', load });
const only = (load?: Load): SceneEntry => ({ opening: 'only', load });

/** Every scene of the app by its key. */
export const scenes = {
  main: replace(),
  profileview: push(),
  powerskillmain: replace(() => import('#/checkin/wheel/PowerSkillMainScreen').then((m) => m.PowerSkillMainScreen)),
  quizend: only(),
  login: only(),
  checkinavatar: push(),
  loginpolicy: push(() => import('#/app/consent/LoginPolicyScreen').then((m) => m.LoginPolicyScreen)),
  scanqrcode: replace(() => import('#/app/signin/CodeEntryScreen').then((m) => m.CodeEntryScreen)),
  guides: replace(() => import('#/app/guide/UserGuide').then((m) => m.UserGuide)),
  questions: only(() => import('#/questions/scene/QuestionsScreen').then((m) => m.QuestionsScreen)),
  myprofile: push(),
  myprofilereplace: replace(),
  myreward: push(),
  powerup3coins: push(),
  powerup5coins: push(),
  powerup1gem: push(),
  powerup1gem2: push(),
  powerupleader: push(),
  leadershipcongrate: push(),
  addrunnersfollow: push(),
  giftcongrate: push(),
  universitycongrate: replace(),
  universityselecttopic: replace(),
  universitytopicdetail: push(),
  university: replace(),
  universitycreateclass: push(),
  universitydetailclass: push(),
  village: replace(),
  runningtrackmonth: push(),
  giftshop: replace(),
  runningtracknew: replace(),
  previousresults: push(),
  housemembers: push(),
  houses: replace(),
  achievementxp: push(),
  addrunner: push(),
  housebeingplaced: replace(),
  houseselection: replace(),
  housequiz9: replace(),
  housequiz8: replace(),
  housequiz7: replace(),
  housequiz6: replace(),
  housequiz5: replace(),
  housequiz4: replace(),
  housequiz3: replace(),
  housequiz2: replace(),
  housequiz1: replace(),
  housewelcome: replace(),
  housecongrate: replace(),
  housesstep: replace(),
  housebirthday: replace(),
  otherHouses: replace(),
  townHallMain: replace(),
  topicCreate: push(),
  topicView: push(),
  pollCreate: push(),
  pollView: push(),
  spark: only(),
  quiz5: push(() => import('#/questions/congratulation/scenes').then((m) => m.CongratulationGem)),
  quiz5c1: push(() => import('#/questions/congratulation/scenes').then((m) => m.CongratulationCoin)),
  runningtrackbooster: push(),
  runningtrackstages: push(),
  coinrecipients: push(),
  searchprofile: push(),
  rewarddetails: push(),
  myrewards2: push(),
  myrewards2replace: replace(),
  viewallmembers: push(),
  battlestadium: replace(),
  missiondetail: push(),
  missionvote: replace(),
  missionsubmit: replace(),
  previouswinner: push(),
  previouswinnerdetail: push(),
  missionleaderboard: push(),
  sketchcanvas: replace(),
  flagsubmission: push(),
  checklistCreate: push(),
  checklistview: push(),
  checkedlistuser: push(),
  profilestreakall: push(),
  profilebadges: push(),
  skeleton: replace(() => import('#/questions/coach/SkeletonLoader').then((m) => m.SkeletonLoader)),
  secondsplash: replace(() => import('#/checkin/splash/SplashScreen').then((m) => m.SecondSplashScreen)),
  secondsplash2: replace(() => import('#/checkin/splash/SplashScreen').then((m) => m.SecondSplash2Screen)),
  ...developerScenes,
} satisfies Record<string, SceneEntry>;

export type SceneKey = keyof typeof scenes;
