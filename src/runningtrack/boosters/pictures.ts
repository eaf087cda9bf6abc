import { type BoosterKind, kindOf } from '#/shared/running/boosters';

const pictures: Readonly<Record<BoosterKind, readonly [active: number, inactive: number]>> = {
  NeedForSpeed: [
    require('#/images/running_track/booster/need_for_speed.png'),
    require('#/images/running_track/booster/need_for_speed_inactive.png'),
  ],
  Leap: [
    require('#/images/running_track/booster/leap.png'),
    require('#/images/running_track/booster/leap_inactive.png'),
  ],
  Rocket: [
    require('#/images/running_track/booster/rocket.png'),
    require('#/images/running_track/booster/rocket_inactive.png'),
  ],
  Conjure: [
    require('#/images/running_track/booster/conjure.png'),
    require('#/images/running_track/booster/conjure_inactive.png'),
  ],
  Shield: [
    require('#/images/running_track/booster/shield.png'),
    require('#/images/running_track/booster/shield_inactive.png'),
  ],
  Piggyback: [
    require('#/images/running_track/booster/piggyback.png'),
    require('#/images/running_track/booster/piggyback_inactive.png'),
  ],
  Diplomacy: [
    require('#/images/running_track/booster/diplomacy.png'),
    require('#/images/running_track/booster/diplomacy_inactive.png'),
  ],
  Swap: [
    require('#/images/running_track/booster/swap.png'),
    require('#/images/running_track/booster/swap_inactive.png'),
  ],
  Stun: [
    require('#/images/running_track/booster/stun.png'),
    require('#/images/running_track/booster/stun_inactive.png'),
  ],
  Silence: [
    require('#/images/running_track/booster/silence.png'),
    require('#/images/running_track/booster/silence_inactive.png'),
  ],
  Heal: [
    require('#/images/running_track/booster/heal.png'),
    require('#/images/running_track/booster/heal_inactive.png'),
  ],
};

/** Returns the icon of an avatar's booster. */
export function boosterPicture(avatar: string | undefined, active: boolean): number {
  const kind = kindOf(avatar);
  return kind ? pictures[kind][active ? 0 : 1] : require('#/images/running_track/booster/ph_booster.png');
}
