import { inBackground } from '#/shared/inBackground';
import { drafts } from '#/shared/writing/drafts';
import { isUnderWay, once, readKept } from './ledger';
import type { Outbox } from './Outbox';
import { sendAgain } from './orders';
import { sendPosted } from './postings';

/** Outboxes by the kind of their letters. They are fetched only where some were left over. */
export type Outboxes = Readonly<Record<string, () => Promise<Pick<Outbox<never>, 'send'>>>>;

async function sendLetter(outboxes: Outboxes, name: string, letter: unknown): Promise<void> {
  const kind = name.slice(0, name.indexOf('/'));
  const outbox = await outboxes[kind]?.();
  await outbox?.send(name.slice(kind.length + 1), letter as never);
}

/** What was on its way when the app was closed goes again, under the key that it had: so it counts once. */
export async function sendLeftOver(outboxes: Outboxes): Promise<void> {
  for (const [name, left] of Object.entries(await readKept())) {
    if (isUnderWay(name)) continue;
    if ('letter' in left) {
      inBackground(sendLetter(outboxes, name, left.letter), 'A letter waits for the next start');
      continue;
    }
    // Whoever has ordered without documents to send again asks what became of it: see `followFates`.
    if ('place' in left && !left.documents) continue;
    void once(name, () => ('values' in left ? sendPosted(name, left) : sendAgain(name, left))).then((fate) => {
      if (fate === 'done' && left.draft) drafts.forget(left.draft);
    });
  }
}
