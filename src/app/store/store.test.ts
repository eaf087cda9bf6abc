import { setDirecReport, setFilter, updateMyuser } from '#/shared/actions';
import { createStore, types } from './index';

const [ann, ben] = ['ann@x.com', 'ben@x.com'].map((email) => ({ email, company: 'x' })) as [
  { email: string; company: string },
  { email: string; company: string },
];

test('the store is reset when another user signs in, but not when the same user is refreshed', () => {
  const store = createStore();
  const initial = store.getState().main;
  store.dispatch(updateMyuser(ann));
  store.dispatch(setFilter({ sender: 'carl@x.com' }));
  store.dispatch(setDirecReport([{ email: 'carl@x.com' }]));
  store.dispatch(updateMyuser(ann));
  expect(store.getState().main.filter).toEqual({ sender: 'carl@x.com' });
  store.dispatch(updateMyuser(ben));
  expect(store.getState().main).toEqual(initial);
  expect(store.getState().scanQrcode.myUser).toEqual(ben);
});

test('all action types are different', () => {
  const texts = Object.values(types);
  expect(texts).toHaveLength(96);
  expect(new Set(texts).size).toBe(texts.length);
});

test('a failed sign-in clears the code and shows an error in both forms', () => {
  const store = createStore();
  store.dispatch({ type: types.FOURTH_CHANGED, payload: '4' });
  store.dispatch({ type: types.LOGIN_USER_FAIL });
  const { auth, scanQrcode } = store.getState();
  expect(scanQrcode).toMatchObject({ fourth: '', error: 'Authentication Failed.', loading: false });
  expect(auth.error).toBe('Please use the same email as from the invitation');
});
