import { describeReaders } from './describeReaders';
import { chainOf, type Person } from './managerChain';
import { recipientsFor } from './otherRecipients';

const person = (firstname: string, more: Partial<Person> = {}): Person => ({
  email: `${firstname}@demo.test`.toLowerCase(),
  firstname,
  lastname: 'smith',
  ...more,
});

describe('who reads an answer', () => {
  const manager = person('Mia', { boss: 'sue@demo.test' });
  const above = person('Sue');
  const leave = { startdate: '2026-03-04', enddate: '2026-03-06', redirect_feedback: true };
  const today = '2026-03-04';

  test.each([
    ['the manager, with a copy to their own manager', [manager, above, null, today], ['Mia', 'Sue', false]],
    ['the manager’s manager on the first day of a leave', [manager, above, leave, today], ['Sue', 'Mia', true]],
    ['the manager’s manager on the last day of a leave', [manager, above, leave, '2026-03-06'], ['Sue', 'Mia', true]],
    ['the manager after the leave', [manager, above, leave, '2026-03-07'], ['Mia', 'Sue', false]],
    [
      'the manager on leave without redirection',
      [manager, above, { ...leave, redirect_feedback: false }, today],
      ['Mia', 'Sue', false],
    ],
    [
      'the manager alone, if their own manager is a placeholder',
      [manager, { ...above, placeholder: true }, leave, today],
      ['Mia', undefined, false],
    ],
    [
      'nobody for a placeholder',
      [{ ...manager, placeholder: true }, above, null, today],
      [undefined, undefined, false],
    ],
    ['nobody without a manager', [null, null, null, today], [undefined, undefined, false]],
  ] as const)('%s', (_, [boss, next, away, day], [receiver, copy, onLeave]) => {
    const chain = chainOf(boss, next, away, day);
    expect([chain.receiver?.firstname, chain.copy?.firstname, chain.onLeave]).toEqual([receiver, copy, onLeave]);
  });
});

describe('the explanation of who reads it', () => {
  const mia = person('Mia');
  const sue = person('Sue');
  const chain = { onLeave: false, placeholder: false };

  test.each([
    ['before the names have loaded', 'mia@demo.test', undefined, 'sent to your direct manager.'],
    ['when the manager has no record', 'mia@demo.test', chain, 'sent to your direct manager.'],
    ['for a manager at the top', 'mia@demo.test', { ...chain, receiver: mia }, 'direct manager (@Mia s).'],
    ['with a copy', 'mia@demo.test', { ...chain, receiver: mia, copy: sue }, 'copied to their direct manager (@Sue s)'],
    [
      'on leave',
      'mia@demo.test',
      { receiver: sue, copy: mia, onLeave: true, placeholder: false },
      'skip-level manager (@Sue s)',
    ],
    ['for a placeholder', 'mia@demo.test', { ...chain, placeholder: true }, "isn't passed on to anyone"],
    ['without a manager', '', chain, "isn't passed on to anyone"],
  ])('%s', (_, boss, known, text) => {
    expect(describeReaders(boss, known)[0]).toContain(text);
  });
});

describe('other recipients', () => {
  const people: Record<string, Person> = Object.fromEntries(
    [
      person('Mia', { boss: 'sue@demo.test' }),
      person('Sue', { boss: 'tim@demo.test', team: 't1' }),
      person('Tim', { boss: 'una@demo.test' }),
      person('Una', { boss: 'sue@demo.test' }),
    ].map((one) => [one.email, one]),
  );
  const readUser = (email: string) => Promise.resolve(people[email] ?? null);
  const directory = {
    hr: [person('Hal', { team: 't1' }), person('Tim'), person('Ann')],
    teams: { t1: 'People' },
  };

  test('the managers above the direct one from the top, then HR, without the user; a loop ends', async () => {
    const found = await recipientsFor('ann@demo.test', { boss: 'mia@demo.test', readUser }, directory);
    expect(found.map(({ title, note }) => `${title} ${note}`)).toEqual([
      'Una S ',
      'Tim S ',
      'Sue S Line Manager — People',
      'Hal S HR — People',
    ]);
  });

  test('only HR for a user without a manager', async () => {
    const found = await recipientsFor('ann@demo.test', { boss: null, readUser }, directory);
    expect(found.map(({ email }) => email)).toEqual(['hal@demo.test', 'tim@demo.test']);
  });
});
