import { type House, houseOf, houses } from '#/shared/houses';
import { house as houseColours } from '#/shared/style/palette';
import type { Huddle } from './visibility';

/** A house or a team that something can be shared with. */
export interface AudienceOption extends Huddle {
  value: string;
  /** It is the user's own, or a team linked to it. */
  user?: 1;
}

/** What a record keeps of one that was chosen: also how it stood in the list. */
const stood = { opacity: 1, show: true, selected: true };

/** The choice of the whole company, which no record keeps. */
export const everyone: readonly Huddle[] = [{ key: 'all', value: 'Everyone' }];

export const isForEveryone = (choice: readonly Huddle[]): boolean => !choice[0] || choice[0].key === 'all';

const byTitle = houses.toSorted((a, b) => (a.title < b.title ? -1 : 1));

/** The own house first; Leonos for somebody without one. */
export function houseOptions(house_id: string | null | undefined): AudienceOption[] {
  const own: House | undefined = houseOf(house_id) ?? houses.find(({ name }) => name === 'leonos');
  return [...byTitle.filter((house) => house === own), ...byTitle.filter((house) => house !== own)].map((house) => ({
    key: house.house_id,
    value: `House of ${house.title}`,
    house: true,
    ...(house === own && { user: 1 }),
  }));
}

/** The own team and those linked to it, then the others by name. */
export function teamOptions(names: Readonly<Record<string, string>>, own: readonly string[]): AudienceOption[] {
  const teams = Object.entries(names).map(([key, value]) => ({ key, value, team: true }));
  return [
    ...teams.filter(({ key }) => own.includes(key)).map((team) => ({ ...team, user: 1 as const })),
    ...teams.filter(({ key }) => !own.includes(key)).sort((a, b) => (a.value < b.value ? -1 : 1)),
  ];
}

export const isChosen = (choice: readonly Huddle[], { key }: Huddle): boolean => choice.some((one) => one.key === key);

/** Something is shared with houses or with teams, never with both. */
export const isSelectable = (choice: readonly Huddle[], option: Huddle): boolean =>
  isForEveryone(choice) || Boolean(choice[0]?.house) === Boolean(option.house);

export function removeOption(choice: readonly Huddle[], { key }: Huddle): readonly Huddle[] {
  const rest = choice.filter((one) => one.key !== key);
  return rest.length > 0 ? rest : everyone;
}

export function toggleOption(choice: readonly Huddle[], option: AudienceOption): readonly Huddle[] {
  if (isChosen(choice, option)) return removeOption(choice, option);
  return [...(isForEveryone(choice) ? [] : choice), { ...option, ...stood }];
}

/** What is shared with a house wears its colour; teams have none. */
export const huddleColour = ({ key, house }: Huddle): string | undefined =>
  house ? (houseOf(key)?.colours ?? houseColours.corvus).main : undefined;
