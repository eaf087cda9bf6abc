/* oxlint-disable typescript/no-unnecessary-type-assertion -- it tells what else than its first value a field can hold */
import { field } from './field';
import type { MyUser, Plain } from './values';

/** The code entry, the signed-in user, and the scores of the text that is being written. Fields as in main.ts. */

// The four digits of the code
export const firstChanged = field('first', '', 'FIRST_CHANGED');
export const secondChanged = field('second', '', 'SECOND_CHANGED');
export const thirdChanged = field('third', '', 'THIRD_CHANGED');
export const fourthChanged = field('fourth', '', 'FOURTH_CHANGED');

// The signed-in user
export const updateMyuser = field('myUser', undefined as MyUser | undefined, 'MYUSER', 'my_user');
export const setBadge = field('notiMessage', 0, 'BADGE_MESSAGE');
export const setAvatarCheckinNoti = field('avatarcheckinnoti', '', 'AVATARCHECKINNOTI', 'avatarcheckin');

// The text being written
export const setEffort = field('effort', 0, 'EFFORT');
export const setToneAnalyse = field('toneAnalyse', [] as unknown[], 'TONEANALYSE');
export const setPowerSkill = field('powerSkill', [] as unknown[], 'POWERSKILL', 'power_skill');
export const setPowerSkillLoading = field('powerSkillLoading', false, 'POWERSKILL_LOADING', 'power_skill_loading');

// Not used by any screen
export const setsparkNotiIOS = field('sparknotiinappios', [] as unknown[], 'SPARKNOTIINAPPIOS');
export const setEfforts = field('efforts', 0 as Plain | number, 'EFFORTS');
export const setToneAnalyses = field('toneAnalyses', [] as Plain, 'TONEANALYSES');
export const setCoreValue = field('core_value', [] as unknown[], 'CORE_VALUE');
export const initComment = field('comment', null as Plain | null, 'COMMENT');
export const reloadComment = field('reloadcomment', null as Plain | null, 'RELOADCOMMENT', 'reload_comment');
