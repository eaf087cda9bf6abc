import { StyleSheet, View } from 'react-native';
import { useLanguage } from '#/app/store/language';
import type { Mission } from '#/shared/battle/records';
import { missionText } from '#/shared/battle/texts';
import { FlatButton } from '#/shared/common/FlatButton';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { darker, palette } from '#/shared/style/palette';
import { VoteButton } from '../parts/VoteButton';
import { Xp } from '../parts/Xp';

interface Props {
  mission: Mission;
  /** Entries that the user may still judge. */
  left: number;
  /** Set if the user can send an entry. */
  onPlay?: () => void;
  onVote: () => void;
  /** Opens the user's own entry. */
  onOpen?: () => void;
}

/** The running mission, with the user's actions. */
export function MissionCard({ mission, left, onPlay, onVote, onOpen }: Props) {
  const language = useLanguage();
  const words = (
    <>
      <Text font="bold" size={12} color={palette.violet} style={styles.aside}>
        New Mission
      </Text>
      <Text font="black" size={20} color={palette.ink} role="heading" style={styles.aside}>
        {missionText(mission, 'title', language)}
      </Text>
      <View style={styles.worth}>
        <Text size={13} color={palette.slate}>
          Entry XP:
        </Text>
        <Xp value={mission.xp} />
      </View>
      <Text size={15} color={palette.ink} style={styles.description}>
        {missionText(mission, 'description', language)}
      </Text>
    </>
  );
  return (
    <View style={styles.card}>
      <View style={styles.icon}>
        <Picture source={mission.icon_image} width={64} height={64} />
      </View>
      {onOpen ? (
        <Touch onPress={onOpen} style={styles.words}>
          {words}
        </Touch>
      ) : (
        <View style={styles.words}>{words}</View>
      )}
      {onPlay && (
        <FlatButton font="black" color={darker(palette.moss)} onPress={onPlay} style={styles.button}>
          PLAY
        </FlatButton>
      )}
      <VoteButton left={left} badge={left} onPress={onVote}>
        VOTE
      </VoteButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, margin: 16, padding: 16, borderRadius: 12, backgroundColor: palette.white },
  icon: {
    position: 'absolute',
    top: -12,
    right: 12,
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 38,
    backgroundColor: palette.white,
  },
  words: { gap: 4, marginBottom: 4 },
  aside: { paddingRight: 80 },
  worth: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  description: { lineHeight: 21 },
  button: { height: 48, borderRadius: 8 },
});
