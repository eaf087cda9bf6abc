import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { noPerson, type PersonChoice } from '#/shared/people/PeopleField';
import { boosterOf } from '#/shared/running/boosters';
import { useOnline } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { PictureButton } from '../boosters/ActivatePanel';
import { RunnerField, type Target } from '../boosters/RunnerField';
import type { BoosterDay } from '../race/useBoosterDay';

interface Props {
  day: BoosterDay;
  /** A booster is being used. */
  busy: boolean;
  colour: string;
  /** Uses the booster, on `target` if it needs one. */
  boost: (avatar: string, target?: string) => void;
  reportNoTarget: () => void;
}

/** Shows the state of the user's booster: ready, waiting for a target, or active. */
export function BoosterBar({ day, busy, colour, boost, reportNoTarget }: Props) {
  const online = useOnline();
  const [choosing, setChoosing] = useState<string>();
  const [choice, choose] = useState<PersonChoice<Target>>(noPerson);
  const { own, boost_action, txtActName, runner } = day;
  const key = own?.key ?? '';
  const isAtWork = boost_action === 3 || boost_action === 4;
  const isReady = (boost_action === 1 || boost_action === 7) && Boolean(runner) && online && !busy;
  const start = () => {
    const booster = boosterOf(key);
    // A Swap chooses its target itself.
    if (booster?.target === 'other' && booster.kind !== 'Swap') setChoosing(key);
    else boost(key);
  };
  const select = () => {
    if (!choice.person) return reportNoTarget();
    boost(key, choice.person.email);
    setChoosing(undefined);
    choose(noPerson);
  };
  return (
    <View style={styles.bar}>
      {isAtWork ? (
        <View style={[styles.strip, { backgroundColor: colour }]}>
          <Picture source={require('#/images/running_track/booster/Trans.png')} width="100%" height={14} fit="cover" />
        </View>
      ) : choosing === key ? (
        <>
          <RunnerField avatar={key} value={choice} onChange={choose} />
          <PictureButton picture="select" disabled={busy || !online} onPress={select} />
        </>
      ) : (
        <PictureButton picture="boost" disabled={!isReady} onPress={start} />
      )}
      {txtActName ? (
        <TextLanguage.Provider value="en">
          <Text size={12} color={palette.slate} style={styles.effect}>
            {txtActName}
          </Text>
        </TextLanguage.Provider>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', gap: 10, paddingTop: 12 },
  strip: { alignSelf: 'stretch', height: 14, borderRadius: 7, overflow: 'hidden' },
  effect: { textAlign: 'center' },
});
