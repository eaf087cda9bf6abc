import { act, renderHook } from '@testing-library/react-native';
import { signInAs } from '#/app/models/testUser';
import type { Stored } from '#/shared/records/defined';
import { inTransaction, readDocument } from '#/shared/records/documents';
import { revive } from '#/shared/records/line';
import { held as values } from '#/shared/records/testDatabase';
import { held as documents } from '#/shared/records/testDocuments';
import { currentUser } from '#/shared/user';
import { Answer } from './Answer';
import { answerIn } from './records';
import { type Submission, useTray } from './useTray';

jest.mock('#/shared/records/database', () => jest.requireActual('#/shared/records/testDatabase'));
jest.mock('#/shared/records/documents', () => {
  const fake = jest.requireActual('#/shared/records/testDocuments');
  return { ...fake, inTransaction: jest.fn(fake.inTransaction), readDocument: jest.fn(fake.readDocument) };
});

const me = 'users/a@x||com';
const record: Stored = { usersfeedback: ['b@x.com', 'c@x.com'].map((email) => ({ email, name: email })) };

beforeEach(() => {
  signInAs({ coin: 5 });
  values.clear();
  values.set(me, record);
  documents.clear();
});

async function openTray(waiting = record) {
  const hook = renderHook(({ filled }: { filled: Stored }) => useTray(filled), { initialProps: { filled: waiting } });
  await act(async () => {});
  const tray = () => hook.result.current;
  const first = tray().requests[0]!;
  act(() => tray().openQuickFeedBack(first));
  if (!tray().answers.has(first.key)) tray().answers.set(first.key, new Answer({}));
  return { ...hook, tray, first };
}

const asked = () => [...values.keys()].filter((path) => path.startsWith('users_update3/'));
const feedback: Submission = {
  coins: 3,
  documents: (key, user) => answerIn('peerfeedback', key, user, { email_to: 'b@x.com', receiver_language: undefined }),
};

test('two taps send one answer, which is paid once and leaves the tray', async () => {
  const { tray, first, rerender } = await openTray();
  await act(() => Promise.all([tray().send(first, feedback), tray().send(first, feedback)]));
  expect([...documents.keys()]).toHaveLength(1);
  expect([currentUser()?.coin, asked().length]).toEqual([8, 1]);
  expect(tray().answering).toBeUndefined();
  expect(tray().requests.map(({ name }) => name)).toEqual(['c@x.com']);

  // The back end has not got to it yet; then it has, and the same colleague has asked again.
  rerender({ filled: { ...record } });
  expect(tray().requests).toHaveLength(1);
  const [answered, ...others] = record.usersfeedback;
  const again = { ...answered, createdate: '2026-03-04 12:00:00' };
  rerender({ filled: { usersfeedback: [{ ...answered, delete: true }, ...others, again] } });
  expect(tray().requests.map(({ name }) => name)).toEqual(['c@x.com', 'b@x.com']);
});

test('what the cloud refuses costs and changes nothing, and its words stay', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { tray, first } = await openTray();
  jest.mocked(inTransaction).mockRejectedValueOnce(new Error('refused'));
  await act(() => tray().send(first, feedback));
  expect([currentUser()?.coin, asked().length, documents.size]).toEqual([5, 0, 0]);
  expect(tray().answers.get(first.key)?.now).toMatchObject({ flaw: 'offline', sending: false });
  expect([tray().answering, tray().requests.length]).toEqual([first, 2]);
});

test('a request that was answered on another phone gets no second note, and no coins', async () => {
  const { tray, first } = await openTray();
  const [answered, ...others] = record.usersfeedback;
  values.set(me, { usersfeedback: [{ ...answered, delete: true }, ...others] });
  await act(() => tray().send(first, feedback));
  expect([currentUser()?.coin, asked().length, documents.size]).toEqual([5, 0, 0]);
  expect(tray().answering).toBeUndefined();
});

test('of two answers in the same moment, from two phones, the first is the only one', async () => {
  const createdate = '2026-03-04 12:00:00';
  const filled = { usersfeedback: record.usersfeedback.map((one: Stored) => ({ ...one, createdate })) };
  values.set(me, filled);
  for (const text of ['the first', 'the second']) {
    const { tray, unmount } = await openTray(filled);
    const documents: Submission['documents'] = (key, user) => answerIn('peerfeedback', key, user, { text });
    await act(() => tray().send(tray().requests[0]!, { coins: 3, documents }));
    unmount();
  }
  expect([...documents.values()]).toEqual([expect.objectContaining({ text: 'the first' })]);
  expect(currentUser()?.coin).toBe(8);
});

test('an answer whose fate is unknown is on its way until the cloud has told', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { tray, first } = await openTray();
  jest.mocked(inTransaction).mockImplementationOnce(async (work) => {
    await jest.requireActual('#/shared/records/testDocuments').inTransaction(work);
    throw new Error('offline');
  });
  jest.mocked(readDocument).mockRejectedValueOnce(new Error('offline')).mockRejectedValueOnce(new Error('offline'));
  let isSent: Promise<boolean> | undefined;
  await act(async () => {
    isSent = tray().send(first, feedback);
    await new Promise((resolve) => setTimeout(resolve, 50));
  });
  expect(tray().answers.get(first.key)?.now.sending).toBe(true);
  await act(async () => {
    revive();
    await isSent;
  });
  expect(await isSent).toBe(true);
  expect([currentUser()?.coin, asked().length, documents.size]).toEqual([8, 1, 1]);
});

test('an open panel keeps its request, whatever the record says by now', async () => {
  const { tray, first, rerender } = await openTray();
  rerender({ filled: { usersfeedback: [{ email: 'd@x.com', name: 'd@x.com' }] } });
  expect(tray().answering).toBe(first);
  expect(tray().requests.map(({ name }) => name)).toEqual(['b@x.com', 'd@x.com']);
  act(() => tray().close());
  expect(tray().requests.map(({ name }) => name)).toEqual(['d@x.com']);
});

test('what somebody has begun to write outlives the scene, but not for the next user of the phone', async () => {
  const { tray, first, unmount } = await openTray();
  tray().answers.get(first.key)?.change({ great: 'Half a sen' });
  unmount();
  const again = await openTray();
  expect(again.tray().answers.get(first.key)?.now.form).toEqual({ great: 'Half a sen' });
  again.unmount();
  signInAs({ email: 'd@x.com' });
  expect((await openTray()).tray().answers.get(first.key)?.now.form).toEqual({});
});
