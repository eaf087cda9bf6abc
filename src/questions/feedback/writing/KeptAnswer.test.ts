import { signInAs } from '#/app/models/testUser';
import { deviceKeys } from '#/shared/device/keys';
import { userDay } from '#/shared/time';
import { KeptAnswer } from './KeptAnswer';

const item = { key: 'a', quest_id: 'q', date: userDay(7), page: 2, show: true, introduce: false };

/** What the page would show if it were opened now. */
async function reopened(): Promise<string> {
  const answer = new KeptAnswer(item);
  await answer.restored;
  return answer.writing.now.text;
}

/** Removing reads first, to leave the text of another question alone. */
const settled = () => new Promise((resolve) => setTimeout(resolve));

beforeEach(async () => {
  await deviceKeys.remove('openEndQuestion');
  signInAs();
});

test('a text that was deleted stays away', async () => {
  const answer = new KeptAnswer(item);
  answer.forgetDeleted();
  answer.writing.write('Not like this');
  answer.keep();
  expect(await reopened()).toBe('Not like this');
  answer.writing.write('');
  await settled();
  expect(await reopened()).toBe('');
});

test('a sent text stays on the device until the cloud has it', async () => {
  const answer = new KeptAnswer(item);
  answer.writing.write('On its way');
  answer.send();
  expect(await reopened()).toBe('On its way');
  answer.forget();
  await settled();
  answer.keep();
  expect(await reopened()).toBe('');
});

test('what somebody has begun to write wins over the draft', async () => {
  const before = new KeptAnswer(item);
  before.writing.write('Yesterday’s thought');
  before.keep();
  const answer = new KeptAnswer(item);
  answer.writing.write('N');
  expect(await answer.restored).toBe(false);
  expect(answer.writing.now.text).toBe('N');
});
