import { rmSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { withLock } from './lock';

const name = `test-${process.pid}`;
const file = join(__dirname, '..', '..', '.cache', `${name}.lock`);

afterEach(() => rmSync(file, { force: true }));

test('work with the same lock runs one after the other, also after a failure', async () => {
  const events: string[] = [];
  const work = (who: string) =>
    withLock(name, async () => {
      events.push(`${who} starts`);
      await sleep(20);
      events.push(`${who} ends`);
      if (who === 'a') throw new Error('slipped');
    });
  await Promise.allSettled([work('a'), work('b')]);
  expect(events).toEqual(['a starts', 'a ends', 'b starts', 'b ends']);
});

test.each([
  ['has died', '999999999', 0],
  ['died long ago and whose pid was reused', String(process.pid), 60],
])('the lock of a process that %s is ignored', async (_, owner, seconds) => {
  await withLock(name, async () => {});
  writeFileSync(file, owner);
  const then = new Date(Date.now() - seconds * 1000);
  utimesSync(file, then, then);
  await expect(withLock(name, async () => 'done')).resolves.toBe('done');
});
