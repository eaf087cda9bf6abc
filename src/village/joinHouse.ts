import type { UserRow } from '#/app/models';
import { open } from '#/app/router';
import { sounds } from '#/shared/device/sounds';
import { houseOf } from '#/shared/houses';
import { namedHouses } from '#/shared/houses/named';
import type { CompanyHouse } from '#/shared/houses/records';

/** Whether the common questions lead into a company's houses: not where they are its own, as Leonos tells by its text. */
export function hasCommonHouses(records: readonly CompanyHouse[]): boolean {
  const leonos = records.find(({ house }) => house === namedHouses.leonos.house_id);
  return leonos !== undefined && !leonos.about_en;
}

/** Where somebody goes on who has no house yet, or whose birthday their house does not know. */
export function missingStep(user: Pick<UserRow, 'house_id' | 'birthday'> | undefined) {
  if (!houseOf(user?.house_id)) return 'housesstep';
  return user?.birthday ? undefined : 'housebirthday';
}

export function joinHouse(step: 'housesstep' | 'housebirthday'): void {
  if (step === 'housesstep') sounds.play('enter_house_quiz', { volume: 0.5, stopAfter: 7200 });
  open(step);
}
