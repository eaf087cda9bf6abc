import { firestore as documentsSdk } from '../../backend/testClient';
import { testServer } from '../../backend/testServer';

const server = testServer();
let phone: ReturnType<typeof server.connect> | undefined;

// The app's own code, on a phone of the test's cloud.
jest.doMock('#/shared/records/sdk', () => ({
  account: { written: (answer: unknown) => answer, vouched: (work: () => unknown) => work() },
  documentsSdk,
  documentsLine: { answer: (reply: unknown) => reply, ask: (ask: () => unknown) => ask(), stands() {} },
  get firestore() {
    return phone?.documents;
  },
}));
// Its line holds: nobody waits for another one, and nothing waits on the phone.
jest.doMock('#/shared/records/line', () => ({}));
jest.doMock('#/shared/records/orders', () => ({}));
const { recount, saveTick } =
  require('#/townhall/post/checklist/ticking') as typeof import('#/townhall/post/checklist/ticking');

const tick = (email: string, vote: number) => ({ email, vote, company: 'x', update_date: '2026-03-04 12:00:00' });
const { doc, getDoc, setDoc } = documentsSdk;

async function checklist(name: string) {
  const { documents } = (phone = server.connect(name));
  const post = doc(documents, 'townhall/p');
  await setDoc(post, { type: 'checklist', options: ['one', 'two'], members: [0, 0], votes: 0 });
  return async () => {
    const { members, votes } = (await getDoc(post)).data() ?? {};
    return [members, votes];
  };
}
const change = async (email: string, vote: number, isTicked = true) => {
  await saveTick('p', tick(email, vote), isTicked);
  await recount('p');
};

test('an item that is ticked on two phones counts once', async () => {
  const counts = await checklist('phones');
  await Promise.all([change('a', 0), change('a', 0)]);
  expect(await counts()).toEqual([[1, 0], 0]);
  await change('a', 0, false);
  expect(await counts()).toEqual([[0, 0], 0]);
});

test('twenty people who finish in the same second all count', async () => {
  const counts = await checklist('crowd');
  const people = Array.from({ length: 20 }, (_, place) => `p${place}@x.com`);
  const all = await Promise.allSettled(people.flatMap((email) => [change(email, 0), change(email, 1)]));
  // Who found the post too busy counts once more, as an open checklist does.
  if (all.some(({ status }) => status === 'rejected')) await recount('p');
  expect(await counts()).toEqual([[20, 20], 20]);
});
