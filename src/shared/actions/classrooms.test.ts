import * as router from '#/app/router';
import { services } from '#/app/settings';
import { createStore } from '#/app/store';
import { held } from '#/shared/records/testDocuments';
import { clickFollowTopic, createClassRoom, editClassroomTopic } from './classrooms';

jest.mock('#/shared/records/documents', () => jest.requireActual('#/shared/records/testDocuments'));
jest.mock('#/app/router');

const { isOnTop, open, pop } = jest.mocked(router);
const user = { email: 'a@x.com', company: 'x', timezone: 0 };
const master = { key: 'speaking', name: 'Speaking', image: 'speaking.png', master: true };

let store = createStore();
const state = () => store.getState().main;

beforeEach(() => {
  jest.resetAllMocks();
  held.clear();
  store = createStore();
  isOnTop.mockReturnValue(true);
});

test('a new session gets the link of its own id, and the form closes', async () => {
  const copied = { name: 'Talk', sharelink: 'of the original' };
  expect(await store.dispatch(createClassRoom(copied, undefined, user))).toBe(true);
  const [path = '', session] = [...held][0] ?? [];
  expect(session).toMatchObject({ signup: [], calculate: 'N' });
  expect(session?.sharelink).toBe(`${services.appLink}/session/${path.replace('classrooms/', '')}`);
  expect(state().universityreload).toBe('Y');
  expect(pop).toHaveBeenCalledTimes(1);
});

test('a copied session leads to the university, an edited one back to its page with its link unchanged', async () => {
  await store.dispatch(createClassRoom({ name: 'Talk' }, { name: 'Talk' }, user));
  expect(open).toHaveBeenCalledWith('university');
  expect(pop).not.toHaveBeenCalled();

  held.set('classrooms/1', { name: 'Talk', sharelink: 'first' });
  await store.dispatch(createClassRoom({ name: 'Long talk', sharelink: 'first' }, { id_primary: '1' }, user));
  expect(held.get('classrooms/1')).toMatchObject({ name: 'Long talk', sharelink: 'first' });
  expect(state().classdetailreload).toBe('Y');
  expect(pop).toHaveBeenCalledTimes(1);
});

test('a session that is confirmed late closes no other scene, and a failed one keeps its form', async () => {
  isOnTop.mockReturnValue(false);
  expect(await store.dispatch(createClassRoom({ name: 'Talk' }, undefined, user))).toBe(true);

  isOnTop.mockReturnValue(true);
  jest.spyOn(console, 'warn').mockImplementation();
  expect(await store.dispatch(createClassRoom({ name: 'Talk' }, { id_primary: 'gone' }, user))).toBe(false);
  expect(state().classdetailreload).toBe('');
  expect(pop).not.toHaveBeenCalled();
});

test('followers are counted once, whatever is pressed twice', async () => {
  const follow = async (email: string, on: boolean) => {
    await store.dispatch(clickFollowTopic({ ...user, email }, master, on));
    return held.get('classrooms_topic/speaking')?.follower;
  };
  expect(await follow('a@x.com', true)).toBe(1);
  expect(await follow('a@x.com', true)).toBe(1);
  expect(await follow('b@x.com', true)).toBe(2);
  expect(await follow('a@x.com', false)).toBe(1);
  expect(await follow('a@x.com', false)).toBe(1);
  expect(held.get('classrooms_topic/speaking')).toMatchObject({ name: 'Speaking', master_id: 'speaking' });
  expect(state().reload_classroom_topic).toBe(true);
});

test('deleting a master topic that nobody followed leaves a mark that hides it', async () => {
  await store.dispatch(editClassroomTopic('delete', user, master, true));
  expect(held.get('classrooms_topic/speaking')).toMatchObject({ delete: true, master_id: 'speaking', company: 'x' });
  expect(held.get('classrooms_topic/speaking')?.deletedate).toMatch(/^\d{4}-/);
});
