import { useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLanguage } from '#/app/store/language';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { noPerson, PeopleField, type PersonChoice } from '#/shared/people/PeopleField';
import { type Person, smallPictureOf } from '#/shared/people/person';
import { useAllUsers } from '#/shared/people/useAllUsers';
import { userIn } from '#/shared/people/users';
import { useRecord } from '#/shared/reading';
import { type BoosterKind, kindOf } from '#/shared/running/boosters';
import type { Runner } from '#/shared/running/records';
import { candidate } from '#/shared/running/targets';
import { useOnline } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { deviceTime } from '#/shared/time';
import { useUser } from '#/shared/user';
import type { Avatar } from '../race/avatars';
import { inLanguage } from '../race/inLanguage';
import { NO_BOOSTERS } from '../race/place';
import { PictureButton } from './ActivatePanel';
import { BoosterSign } from './BoosterSign';
import { Panel } from './Panel';
import { findRunners } from './search';
import { usePanelTops } from './usePanelTops';

const LETTERS = 2;

/** Whom the text finds. Until a new one has its answer, the last one's is looked through. */
function useFound(text: string): readonly Runner[] {
  const { company, email } = useUser() ?? {};
  const sought = text.trim().toLowerCase();
  const { record } = useRecord(findRunners, company, sought.length < LETTERS ? undefined : sought);
  const latest = useRef<readonly Runner[]>([]);
  if (record) latest.current = record;
  const found = latest.current;
  return useMemo(() => found.filter((runner) => runner.email !== email), [found, email]);
}

type Target = Person & { runner: Runner };

interface Props {
  avatar: Avatar;
  busy: boolean;
  onSelect: (email: string | undefined) => void;
  onClose: () => void;
}

/** Chooses the runner on whom a booster is used. Who is out of reach shows why. */
export function RunnerPanel({ avatar, busy, onSelect, onClose }: Props) {
  const say = useSay();
  const language = useLanguage();
  const online = useOnline();
  const house = useUser()?.house_id ?? undefined;
  const users = useAllUsers();
  const [choice, choose] = useState<PersonChoice<Target>>(noPerson);
  const found = useFound(choice.person ? '' : choice.text);
  const people = useMemo(
    () =>
      found.map((runner): Target => {
        const image = smallPictureOf(userIn(users, runner.email));
        return { email: runner.email, title: runner.name ?? runner.email, image, runner };
      }),
    [found, users],
  );
  const kind: BoosterKind = kindOf(avatar.key) ?? 'Stun';
  const details = ({ runner }: Target) => {
    const { block, boosterName } = candidate(kind, house, runner, deviceTime());
    return { note: boosterName || NO_BOOSTERS, available: block ? false : undefined, house: runner.house_color };
  };
  return (
    <Panel title="Activate your Booster" top={usePanelTops().runner} onClose={onClose}>
      <BoosterSign avatar={avatar} size={98} />
      <Text font="bold" size={16} color={palette.ink}>
        {inLanguage(avatar, 'booster_name', language)}
      </Text>
      <PeopleField
        value={choice}
        onChange={choose}
        people={people}
        details={details}
        placeholder="Select Runner"
        pictured
        autoFocus
        style={styles.field}
      />
      <PictureButton picture="select" disabled={busy || !online} onPress={() => onSelect(choice.person?.email)} />
      <Text size={11} color={palette.violet}>
        {say('Active until midnight of same day', 'มีผลถึงเที่ยงคืนของวันที่ใช้')}
      </Text>
    </Panel>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch', borderWidth: 1, borderColor: '#8F39E5', borderRadius: 6 },
});
