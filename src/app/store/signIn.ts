import type { Action, Auth, ScanQrcode } from './state';
import { types } from './types';

type Changes<S> = Record<string, (payload: unknown, state: S) => Partial<S>>;

const slice =
  <S>(initial: S, changes: Changes<S>) =>
  (state: S = initial, action: Action): S => {
    const change = changes[action.type];
    return change ? { ...state, ...change(action.payload, state) } : state;
  };

const copyTo =
  <S>(field: keyof S) =>
  (payload: unknown) =>
    ({ [field]: payload }) as Partial<S>;

/** The sign-in form. */
export const auth = slice<Auth>(
  { email: '', user: null, loading: false },
  {
    [types.EMAIL_CHANGED]: copyTo('email'),
    [types.LOGIN_USER]: () => ({ loading: true, error: '' }),
    [types.LOGIN_USER_SUCCESS]: (user) => ({ user, error: '', loading: false }),
    [types.LOGIN_USER_FAIL]: () => ({
      error: 'Please use the same email as from the invitation',
      errorsms: 'Please use the same mobile phone number as from the invitation',
      loading: false,
    }),
    [types.RESET_ERROR_LOGIN]: () => ({ error: '', errorsms: '', loading: false }),
  },
);

const digit = (field: 'first' | 'second' | 'third' | 'fourth') => (payload: unknown) =>
  ({ [field]: payload, loading: false }) as Partial<ScanQrcode>;

const noCode = { first: '', second: '', third: '', fourth: '' };

/** The code entry, the signed-in user, and how the text being written scores. */
export const scanQrcode = slice<ScanQrcode>(
  {
    ...noCode,
    loading: false,
    user: null,
    count_error: 0,
    comment: null,
    reloadcomment: null,
    effort: 0,
    toneAnalyse: [],
    efforts: 0,
    toneAnalyses: [],
    sparknotiinappios: [],
    avatarcheckinnoti: '',
    powerSkill: [],
    powerSkillLoading: false,
    core_value: [],
    notiMessage: 0,
  },
  {
    [types.FIRST_CHANGED]: digit('first'),
    [types.SECOND_CHANGED]: digit('second'),
    [types.THIRD_CHANGED]: digit('third'),
    [types.FOURTH_CHANGED]: digit('fourth'),
    [types.LOGIN_USER]: () => ({ loading: true, error: '' }),
    [types.LOGIN_USER_SUCCESS]: (user) => ({ user, error: '', loading: false }),
    [types.LOGIN_USER_FAIL]: () => ({ ...noCode, error: 'Authentication Failed.', loading: false }),
    [types.COUNT_LOGIN_USER_FAIL]: (_, state) => ({ count_error: state.count_error + 1 }),
    [types.RESET_COUNT_LOGIN_USER_FAIL]: () => ({ count_error: 0 }),
    [types.MYUSER]: copyTo('myUser'),
    [types.COMMENT]: copyTo('comment'),
    [types.RELOADCOMMENT]: copyTo('reloadcomment'),
    [types.EFFORT]: copyTo('effort'),
    [types.TONEANALYSE]: copyTo('toneAnalyse'),
    [types.EFFORTS]: copyTo('efforts'),
    [types.TONEANALYSES]: copyTo('toneAnalyses'),
    [types.SPARKNOTIINAPPIOS]: copyTo('sparknotiinappios'),
    [types.AVATARCHECKINNOTI]: copyTo('avatarcheckinnoti'),
    [types.POWERSKILL]: copyTo('powerSkill'),
    [types.POWERSKILL_LOADING]: copyTo('powerSkillLoading'),
    [types.CORE_VALUE]: copyTo('core_value'),
    [types.BADGE_MESSAGE]: copyTo('notiMessage'),
  },
);
