import { models } from '#/app/models';
import { createStore } from '#/app/store';
import { initMyUser, setCoin, setGem, updateMyuser } from './index';

const user = { email: 'a@x.com', firstname: 'Ann', lastname: '', company: 'x', language: 'th', get_question: 'Y' };

afterEach(() => models.write(() => models.clear()));

test('a balance is stored as a number in the store and the device’s row, whose other fields stay', () => {
  const store = createStore();
  models.write(() => models.create('UserLogin', user));
  store.dispatch(updateMyuser({ ...user, firstname: 'Old' }));
  store.dispatch(setCoin('15'));
  store.dispatch(setGem(3));
  expect(models.user()).toMatchObject({ coin: 15, gem: 3 });
  expect(store.getState().scanQrcode.myUser).toEqual(models.user());
  store.dispatch(setCoin('many'));
  expect(models.user()?.coin).toBe(15);
});

test('a signed-in user sets the language and settings; without one nothing happens', () => {
  const store = createStore();
  store.dispatch(initMyUser());
  store.dispatch(setCoin(15));
  expect(store.getState().scanQrcode.myUser).toBeUndefined();
  models.write(() => models.create('UserLogin', { ...user, animate: false }));
  store.dispatch(initMyUser());
  expect(store.getState().main).toMatchObject({ language: 'th', sound: true, animate: false });
});

test('the app keeps working if the device can’t store anything', () => {
  const store = createStore();
  models.write(() => models.create('UserLogin', user));
  const warned = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(models, 'write').mockImplementationOnce(() => {
    throw new Error('The store is full');
  });
  store.dispatch(setCoin(15));
  expect([models.user()?.coin, warned.mock.calls.length]).toEqual([0, 1]);
});
