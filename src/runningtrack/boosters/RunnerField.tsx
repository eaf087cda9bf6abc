import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSay, type Wording } from '#/shared/language';
import { PeopleField, type PersonChoice } from '#/shared/people/PeopleField';
import { type Person, smallPictureOf } from '#/shared/people/person';
import { useAllUsers } from '#/shared/people/useAllUsers';
import { userIn } from '#/shared/people/users';
import { useRecord } from '#/shared/reading';
import { type BoosterKind, kindOf } from '#/shared/running/boosters';
import type { Runner } from '#/shared/running/records';
import { checkTarget, dayDifference } from '#/shared/running/targets';
import { deviceDay } from '#/shared/time';
import { timeFor } from '#/shared/time/writtenAt';
import { useUser } from '#/shared/user';
import { NO_BOOSTERS } from '../race/position';
import { findRunners } from './findRunners';

const LETTERS = 2;

const dateNotes: Readonly<Record<'yesterday' | 'tomorrow', Wording>> = {
  yesterday: ['It is still yesterday there', 'ที่นั่นยังเป็นเมื่อวานอยู่'],
  tomorrow: ['It is already tomorrow there', 'ที่นั่นเป็นวันพรุ่งนี้แล้ว'],
};

/** Returns the runners that match the text. While a search runs, the results of the last one stay. */
function useFound(text: string): readonly Runner[] {
  const { company, email } = useUser() ?? {};
  const searchText = text.trim().toLowerCase();
  const { record } = useRecord(findRunners, company, searchText.length < LETTERS ? undefined : searchText);
  const [found, setFound] = useState<readonly Runner[]>([]);
  if (record && record !== found) setFound(record);
  return useMemo(() => found.filter((runner) => runner.email !== email), [found, email]);
}

export type Target = Person & { runner: Runner };

interface Props {
  /** Key of the avatar whose booster is used. */
  avatar: string;
  value: PersonChoice<Target>;
  onChange: (value: PersonChoice<Target>) => void;
  autoFocus?: boolean;
}

/** Search field for the target of a booster. Runners who can't be chosen show why. */
export function RunnerField({ avatar, value, onChange, autoFocus }: Props) {
  const say = useSay();
  const house = useUser()?.house_id ?? undefined;
  const users = useAllUsers();
  const found = useFound(value.person ? '' : value.text);
  const people = useMemo(
    () =>
      found.map((runner): Target => {
        const user = userIn(users, runner.email);
        const title = runner.name ?? runner.email;
        return { email: runner.email, title, image: smallPictureOf(user), team: user?.team, runner };
      }),
    [found, users],
  );
  const kind: BoosterKind = kindOf(avatar) ?? 'Stun';
  const details = ({ runner }: Target) => {
    const there = timeFor(runner.email);
    const { block, boosterName } = checkTarget(kind, house, runner, there);
    const day = block ? undefined : dayDifference(kind, deviceDay(), there);
    return {
      note: day ? say(...dateNotes[day]) : boosterName || NO_BOOSTERS,
      available: block || day ? false : undefined,
      house: runner.house_color,
    };
  };
  return (
    <PeopleField
      value={value}
      onChange={onChange}
      people={people}
      details={details}
      placeholder="Select Runner"
      pictured
      autoFocus={autoFocus}
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch', borderWidth: 1, borderColor: '#8F39E5', borderRadius: 6 },
});
