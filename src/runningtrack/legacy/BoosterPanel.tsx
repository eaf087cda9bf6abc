import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '#/app/store/language';
import { Dialog } from '#/shared/common/Dialog';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import type { Period } from '#/shared/running/records';
import { palette } from '#/shared/style/palette';
import { effectColour } from '../boosters/ActivatePanel';
import { BoosterIcon } from '../boosters/BoosterIcon';
import { useBoost } from '../boosters/useBoost';
import { kilometres } from '../race/format';
import { stageText } from '../race/stageText';
import { useMetres } from '../race/standings';
import { useBoosterDay } from '../race/useBoosterDay';
import { useBoosterSummary } from '../race/useBoosterSummary';
import { BoosterBar } from './BoosterBar';

const labels: Readonly<Record<Period, string>> = {
  daily: 'Today’s Distance',
  weekly: 'Weekly Distance',
  monthly: 'Monthly Distance',
};

/** Icons for the booster's state. */
const icons = {
  atWork: require('#/images/running_track/ic_booster_active.png'),
  struck: require('#/images/running_track/ic_booster_stun.png'),
  ready: require('#/images/running_track/ic_booster_ready.png'),
  none: require('#/images/running_track/ic_booster_unav.png'),
};

interface Props {
  period: Period;
  showAvatar: (avatar: string) => void;
}

/** Bar with the user's distance and booster. It expands to use the booster. */
export function BoosterPanel({ period, showAvatar }: Props) {
  const say = useSay();
  const language = useLanguage();
  const day = useBoosterDay();
  const [isOpen, setOpen] = useState(false);
  const { busy, problem, boost, reportNoTarget, dismiss } = useBoost();
  const color = useBoosterSummary()?.booster_color;
  const metres = useMetres(period);
  const { own, boosted, boost_action, txtBoost } = day;
  const isAtWork = boost_action === 3 || boost_action === 4;
  const icon = isAtWork
    ? color === 'negative'
      ? 'struck'
      : 'atWork'
    : [1, 7].includes(boost_action)
      ? 'ready'
      : 'none';
  return (
    <View style={styles.panel}>
      <View style={styles.line}>
        <Touch
          label={say('Your avatar', 'อวาตาร์ของคุณ')}
          onPress={() => own && showAvatar(own.key)}
          style={styles.avatar}
        >
          {own && (
            <Picture
              source={(boosted ? own.fileurl_avatar_skill : own.fileurl_avatar_no_skill) ?? ''}
              width={42}
              height={42}
            />
          )}
        </Touch>
        <Touch onPress={() => setOpen(!isOpen)} aria-expanded={isOpen} style={styles.summary}>
          <TextLanguage.Provider value="en">
            <View style={styles.words}>
              <Text size={14} color={palette.ink} numberOfLines={1}>
                {labels[period]}
              </Text>
              <Text size={12} color={effectColour(color)} numberOfLines={1}>
                {txtBoost}
              </Text>
            </View>
            {metres !== undefined && (
              <Text font="black" size={22} color={palette.ink} fixed>
                {kilometres(metres)}
                <Text size={12}> km</Text>
              </Text>
            )}
          </TextLanguage.Provider>
          <Picture source={icons[icon]} width={30} height={30} />
        </Touch>
      </View>
      {isOpen && own && (
        <View style={styles.open}>
          <View style={styles.booster}>
            <BoosterIcon avatar={own} size={52} />
            <View style={styles.words}>
              <Text font="bold" size={14} color={palette.ink}>
                {stageText(own, 'booster_name', language)}
              </Text>
              <Text size={12} color={palette.slate}>
                {stageText(own, 'booster_desc', language)}
              </Text>
              <TextLanguage.Provider value="en">
                <Text size={11} color={own.left > 0 ? palette.violet : palette.slate}>
                  Active until midnight of same day
                </Text>
              </TextLanguage.Provider>
            </View>
          </View>
          <BoosterBar
            day={day}
            busy={busy}
            colour={effectColour(color)}
            boost={(...use) => void boost(...use)}
            reportNoTarget={reportNoTarget}
          />
        </View>
      )}
      {problem && (
        <Dialog title="Alert" onClose={dismiss} actions={[{ label: 'OK', onPress: dismiss }]}>
          {say(...problem)}
        </Dialog>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    marginHorizontal: 30,
    borderRadius: 26,
    backgroundColor: palette.white,
    boxShadow: '0 3px 12px rgba(0, 0, 0, 0.2)',
  },
  line: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 3 },
  avatar: {
    width: 46,
    height: 46,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F0F0F0',
  },
  summary: {
    flex: 1,
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 10,
    paddingRight: 8,
  },
  words: { flex: 1 },
  open: { paddingHorizontal: 20, paddingBottom: 20 },
  booster: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingTop: 8 },
});
