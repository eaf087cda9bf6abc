import { type House, houseOf, houses } from '#/shared/houses';
import { house as houseColours } from '#/shared/style/palette';
import type { Huddle } from './visibility';

/** A house or a team that something can be shared with. */
export interface AudienceOption extends Huddle {
  value: string;
  /** Set for the user's own house and team, and for teams linked to it. */
  user?: 1;
}

/** Display flags of the picker, which stored records contain for each selected house or team. */
const displayFlags = { opacity: 1, show: true, selected: true };

/** The whole company. Records don't store it: without houses or teams they are for everyone. */
export const everyone: readonly Huddle[] = [{ key: 'all', value: 'Everyone' }];

export const isForEveryone = (choice: readonly Huddle[]): boolean => !choice[0] || choice[0].key === 'all';

const byTitle = houses.toSorted((a, b) => (a.title < b.title ? -1 : 1));

/** All houses, the user's own first, or Leonos if they have none. */
export function houseOptions(house_id: string | null | undefined): AudienceOption[] {
  const own: House | undefined = houseOf(house_id) ?? houses.find(({ name }) => name === 'leonos');
  return [...byTitle.filter((house) => house === own), ...byTitle.filter((house) => house !== own)].map((house) => ({
    key: house.house_id,
    value: `House of ${house.title}`,
    house: true,
    ...(house === own && { user: 1 }),
  }));
}

/** All teams: the user's own and those linked to it first, then the others by name. */
export function teamOptions(names: Readonly<Record<string, string>>, own: readonly string[]): AudienceOption[] {
  const teams = Object.entries(names).map(([key, value]) => ({ key, value, team: true }));
  return [
    ...teams.filter(({ key }) => own.includes(key)).map((team) => ({ ...team, user: 1 as const })),
    ...teams.filter(({ key }) => !own.includes(key)).sort((a, b) => (a.value < b.value ? -1 : 1)),
  ];
}

export const isChosen = (choice: readonly Huddle[], { key }: Huddle): boolean => choice.some((one) => one.key === key);

/** Whether an option can be selected: an audience is either houses or teams, never both. */
export const isSelectable = (choice: readonly Huddle[], option: Huddle): boolean =>
  isForEveryone(choice) || Boolean(choice[0]?.house) === Boolean(option.house);

export function removeOption(choice: readonly Huddle[], { key }: Huddle): readonly Huddle[] {
  const rest = choice.filter((one) => one.key !== key);
  return rest.length > 0 ? rest : everyone;
}

export function toggleOption(choice: readonly Huddle[], option: AudienceOption): readonly Huddle[] {
  if (isChosen(choice, option)) return removeOption(choice, option);
  return [...(isForEveryone(choice) ? [] : choice), { ...option, ...displayFlags }];
}

/** Colour of a house; undefined for teams. */
export const huddleColour = ({ key, house }: Huddle): string | undefined =>
  house ? (houseOf(key)?.colours ?? houseColours.corvus).main : undefined;
