import type { UserRow } from '#/app/models';
import { open } from '#/app/router';
import { sounds } from '#/shared/device/sounds';
import { houseOf } from '#/shared/houses';
import { namedHouses } from '#/shared/houses/named';
import type { CompanyHouse } from '#/shared/houses/records';

/**
 * Whether the company uses the default houses, to which the placement questions lead. A company with its own houses has
 * written a text for Leonos.
 */
export function hasCommonHouses(records: readonly CompanyHouse[]): boolean {
  const leonos = records.find(({ house }) => house === namedHouses.leonos.house_id);
  return leonos !== undefined && !leonos.about_en;
}

/** Returns the next scene of the placement for a user without a house or without a birthday. */
export function missingStep(user: Pick<UserRow, 'house_id' | 'birthday'> | undefined) {
  if (!houseOf(user?.house_id)) return 'housesstep';
  return user?.birthday ? undefined : 'housebirthday';
}

export function joinHouse(step: 'housesstep' | 'housebirthday'): void {
  if (step === 'housesstep') sounds.play('enter_house_quiz', { volume: 0.5, stopAfter: 7200 });
  open(step);
}
