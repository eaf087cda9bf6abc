import { models, type UserRow } from '#/app/models';
import { type Action, type Deferred, types } from '#/app/store';
import { setter } from './setter';

export const firstChanged = setter<string>(types.FIRST_CHANGED);
export const secondChanged = setter<string>(types.SECOND_CHANGED);
export const thirdChanged = setter<string>(types.THIRD_CHANGED);
export const fourthChanged = setter<string>(types.FOURTH_CHANGED);
export const setEffort = setter<number>(types.EFFORT);
export const setToneAnalyse = setter<unknown[]>(types.TONEANALYSE);
export const setCoreValue = setter<unknown[]>(types.CORE_VALUE);
export const setPowerSkill = setter<unknown[]>(types.POWERSKILL);
export const setPowerSkillLoading = setter<boolean>(types.POWERSKILL_LOADING);
export const setEfforts = setter<unknown>(types.EFFORTS);
export const setToneAnalyses = setter<unknown>(types.TONEANALYSES);
export const initComment = setter<unknown>(types.COMMENT);
export const reloadComment = setter<unknown>(types.RELOADCOMMENT);
export const setBadge = setter<number>(types.BADGE_MESSAGE);
export const setsparkNotiIOS = setter<unknown[]>(types.SPARKNOTIINAPPIOS);
export const setAvatarCheckinNoti = setter<string>(types.AVATARCHECKINNOTI);
export const resetCountLoginFail = (): Action => ({ type: types.RESET_COUNT_LOGIN_USER_FAIL });

/** Changes fields of the signed-in user, on the device and in the store. Without a user nothing happens. */
export const changeUser =
  (fields: Partial<UserRow>): Deferred =>
  (dispatch) => {
    const user = models.user();
    if (!user) return;
    const payload = models.write(() => models.upsert('UserLogin', { ...fields, email: user.email }));
    dispatch({ type: types.MYUSER, payload });
  };

type NumberField = 'coin' | 'gem' | 'perfect_week_streak' | 'perfect_feedback' | 'super_feedback' | 'super_recognition';

/** Balances and flags arrive as numbers or as numeric text; anything else changes nothing. */
const numberSetter =
  (field: NumberField) =>
  (value: number | string): Deferred =>
  (dispatch) => {
    const number = Math.trunc(Number(value));
    if (Number.isFinite(number)) dispatch(changeUser({ [field]: number }));
  };

export const setCoin = numberSetter('coin');
export const setGem = numberSetter('gem');
export const setPerfectWeekStreak = numberSetter('perfect_week_streak');
export const setPerfectFeedback = numberSetter('perfect_feedback');
export const setSuperFeedback = numberSetter('super_feedback');
export const setSuperRecognition = numberSetter('super_recognition');
export const setIntroduce = (introduce: string) => changeUser({ introduce });
export const setUserType = (user_type: string) => changeUser({ user_type });
export const setUserStarEngagement = ({ star }: { star: number }) => changeUser({ star });
export const setUserEngagement = ({ progress, progress_color }: { progress: number; progress_color: string }) =>
  changeUser({ engagement_percent: progress, engagement_color: progress_color });

/** Shows the device's user in the store, with the switches that every screen follows. */
export const initMyUser = (): Deferred => (dispatch) => {
  const user = models.user();
  if (!user) return;
  dispatch({ type: types.MYUSER, payload: user });
  dispatch({ type: types.LANGUAGE_CHANGED, payload: user.language });
  dispatch({ type: types.SOUND_CHANGED, payload: user.sound });
  dispatch({ type: types.ANIMATE_CHANGED, payload: user.animate });
};
