import { readConfig } from '#/app/models/config';
import { activeMark, hasBoosted } from '#/shared/running/activeBoosters';
import type { Runner } from '#/shared/running/records';
import { type BoosterState, boosterState } from '#/shared/running/state';
import { deviceTime } from '#/shared/time';
import { useNow } from '#/shared/time/clock';
import { useUser } from '#/shared/user';
import { type Avatar, useAvatars } from './avatars';
import { useRunnerToday } from './runner';

/** Returns the booster state stored on the device, which shows until the server has answered. */
function boostedBefore() {
  const row = readConfig('activeBooster');
  return { boost: row?.value, boost_date: row?.valuestring ?? undefined };
}

export interface BoosterDay extends BoosterState {
  avatars: readonly Avatar[];
  /** The avatar of today's booster if the user has used one, else the user's own. */
  own: Avatar | undefined;
  runner: Runner | null | undefined;
  boosted: boolean;
  /** Another runner's Silence keeps the user from using boosters today. */
  silenced: boolean;
}

/** Returns the state of the user's boosters today. */
export function useBoosterDay(): BoosterDay {
  const chosen = useUser()?.avatar_id;
  const runner = useRunnerToday();
  const avatars = useAvatars();
  const now = deviceTime(useNow());
  const boosted = hasBoosted(runner ?? boostedBefore(), now);
  const key = (boosted && runner?.boost_key) || chosen;
  const own = avatars.find((avatar) => avatar.key === key) ?? avatars[0];
  const state = boosterState(
    runner ?? { email: '', company: '' },
    { key: own?.key ?? '', booster_qty: own?.left ?? 0 },
    now,
  );
  return {
    ...state,
    avatars,
    own,
    runner,
    boosted,
    silenced: Boolean(runner && activeMark(runner, now) === 'Silence'),
  };
}
