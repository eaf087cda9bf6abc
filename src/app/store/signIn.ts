import * as authFields from './auth';
import { reducerOf, typesOf } from './field';
import * as codeFields from './scanQrcode';

/** The steps of a sign-in. Each changes several fields of the form and of the code entry. */
const steps = {
  LOGIN_USER: 'login_user',
  LOGIN_USER_SUCCESS: 'login_user_success',
  LOGIN_USER_FAIL: 'login_user_fail',
  COUNT_LOGIN_USER_FAIL: 'count_login_user_fail',
  RESET_COUNT_LOGIN_USER_FAIL: 'reset_count_login_user_fail',
  RESET_ERROR_LOGIN: 'reset_error_login',
} as const;

export const signInTypes = { ...steps, ...typesOf(authFields), ...typesOf(codeFields) };

interface SigningIn {
  loading: boolean;
  user: unknown;
  error?: string;
}

const form: SigningIn & { errorsms?: string } = { loading: false, user: null };
const code: SigningIn & { count_error: number } = { loading: false, user: null, count_error: 0 };

const started = () => ({ loading: true, error: '' });
const succeeded = (_: unknown, user: unknown) => ({ user, error: '', loading: false });

export const auth = reducerOf(authFields, form, {
  [steps.LOGIN_USER]: started,
  [steps.LOGIN_USER_SUCCESS]: succeeded,
  [steps.LOGIN_USER_FAIL]: () => ({
    error: 'Please use the same email as from the invitation',
    errorsms: 'Please use the same mobile phone number as from the invitation',
    loading: false,
  }),
  [steps.RESET_ERROR_LOGIN]: () => ({ error: '', errorsms: '', loading: false }),
});

const typing = () => ({ loading: false });

export const scanQrcode = reducerOf(codeFields, code, {
  [signInTypes.FIRST_CHANGED]: typing,
  [signInTypes.SECOND_CHANGED]: typing,
  [signInTypes.THIRD_CHANGED]: typing,
  [signInTypes.FOURTH_CHANGED]: typing,
  [steps.LOGIN_USER]: started,
  [steps.LOGIN_USER_SUCCESS]: succeeded,
  [steps.LOGIN_USER_FAIL]: () => ({
    first: '',
    second: '',
    third: '',
    fourth: '',
    error: 'Authentication Failed.',
    loading: false,
  }),
  [steps.COUNT_LOGIN_USER_FAIL]: ({ count_error }) => ({ count_error: count_error + 1 }),
  [steps.RESET_COUNT_LOGIN_USER_FAIL]: () => ({ count_error: 0 }),
});
