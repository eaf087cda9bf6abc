import { currentUser } from '#/shared/user';
import { keep, type Letter, once, readKept } from './ledger';
import { untilAnswered } from './untilAnswered';

/**
 * Brings one letter to the cloud, and tells whether that has taken it. Fails where the line does, and runs again then, also
 * after an answer that was lost: it must find what it has written before.
 */
type Carry<T> = (letter: T, about: string) => Promise<boolean>;

/**
 * What somebody has answered, written or chosen, of one kind. It stays on the device from the first moment until the cloud
 * has it, also when the app is closed; its user's sign-out ends it. `src/app/shell/start/outboxes.ts` lists them all.
 */
export class Outbox<T> {
  constructor(
    private readonly kind: string,
    private readonly carry: Carry<T>,
  ) {}

  /**
   * Ends when it is known whether the cloud has taken the letter, however long that takes. Until then the same again is no
   * second one. `finished` is the letter as it shall go, where somebody still works at it: if the app is closed before, the
   * first one goes.
   */
  async send(about: string, letter: T, finished?: Promise<T>): Promise<boolean> {
    const email = currentUser()?.email;
    if (!email) return false;
    const name = `${this.kind}/${about}`;
    const fate = await once(name, async () => {
      void keep(name, { letter, email });
      const last = (await finished?.catch(() => undefined)) ?? letter;
      if (last !== letter) void keep(name, { letter: last, email });
      const end = await untilAnswered(async () => ((await this.carry(last, about)) ? 'done' : 'refused'));
      if (end) await keep(name);
      return end ?? 'refused';
    });
    return fate === 'done';
  }

  /** What the cloud may not have yet, also from before the app was closed, by what it is about. */
  async waiting(): Promise<ReadonlyMap<string, T>> {
    const email = currentUser()?.email;
    const own = Object.entries(await readKept()).flatMap(([name, kept]) =>
      name.startsWith(`${this.kind}/`) && 'letter' in kept && kept.email === email
        ? [[name.slice(this.kind.length + 1), (kept as Letter<T>).letter] as const]
        : [],
    );
    return new Map(own);
  }
}
