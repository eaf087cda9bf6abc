import type { UserRow } from '#/app/models';
import { store } from '#/app/store';
import { setCoin, setGem } from '#/shared/actions';
import { currentUser } from './index';

type Balances = Partial<Pick<UserRow, 'coin' | 'gem'>>;

/** As the cloud has told them last. */
let told: Balances = {};
let holders = 0;

function show({ coin, gem }: Balances): void {
  const user = currentUser();
  if (coin !== undefined && coin !== user?.coin) store.dispatch(setCoin(coin));
  if (gem !== undefined && gem !== user?.gem) store.dispatch(setGem(gem));
}

/** Seconds in which the cloud tells what a payment has made of a balance. Then its last word counts: it may have refused. */
const AHEAD = 20;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Shows a balance before the cloud has it. */
function showAhead(balances: Balances): void {
  show(balances);
  clearTimeout(timer);
  timer = setTimeout(() => {
    if (!holders) show(told);
  }, AHEAD * 1000);
}

/** The cloud has a new balance. */
export function learnBalance(name: keyof Balances, value: unknown): void {
  const balance = Math.trunc(Number(value));
  if (!Number.isFinite(balance)) return;
  told = { ...told, [name]: balance };
  if (!holders) show({ [name]: balance });
}

/**
 * Shows a price as paid, ahead of the cloud. The returned function gives it back where it could not be sent: then the
 * balance is the one that the cloud has told last.
 */
export function spend(name: keyof Balances, amount: number): () => void {
  const payer = currentUser()?.email;
  const balance = () => currentUser()?.[name] ?? 0;
  showAhead({ [name]: balance() - amount });
  return () => {
    if (currentUser()?.email === payer) show({ [name]: told[name] ?? balance() + amount });
  };
}

/** Shows what the user has earned, ahead of the cloud. The returned function takes it back. */
export const earn = (name: keyof Balances, amount: number): (() => void) => spend(name, -amount);

export function forgetBalances(): void {
  clearTimeout(timer);
  told = {};
}

/**
 * For a page that adds an award itself: until the returned function is called, what the cloud tells does not show,
 * or the award would count twice.
 */
export function holdBalances(): () => void {
  holders += 1;
  return () => {
    holders -= 1;
    if (!holders) show(told);
  };
}

/** What a read of the whole record must leave as it is: its balances may be older than those told since. */
export function latestBalances(): Balances {
  if (!holders) return told;
  const { coin, gem } = currentUser() ?? {};
  return { coin, gem };
}
