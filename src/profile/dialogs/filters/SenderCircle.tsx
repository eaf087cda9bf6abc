import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { initialOf } from '#/shared/language';
import { fullName } from '#/shared/people/names';
import { palette } from '#/shared/style/palette';
import type { Sender } from '../../team/senders';

const SIZE = 52;

/** A sender to choose. If selected, or without a picture, it shows the initials. */
export function SenderCircle({ sender, onPress }: { sender: Sender; onPress: () => void }) {
  const { email, firstname, lastname, image, check = false } = sender;
  const name = email === -1 ? firstname : (initialOf(firstname) + initialOf(lastname)).toUpperCase();
  return (
    <Touch role="radio" label={fullName(sender)} chosen={check} onPress={onPress} style={styles.circle}>
      {image ? <Avatar picture={image} size={SIZE} /> : null}
      {(check || !image) && (
        <View style={[styles.face, !image && styles.rim, check && (image ? styles.veil : styles.chosen)]}>
          <Text fixed font="bold" size={16} color={check ? palette.white : 'rgba(0, 0, 0, 0.5)'}>
            {name}
          </Text>
        </View>
      )}
    </Touch>
  );
}

const styles = StyleSheet.create({
  circle: { width: SIZE, height: SIZE },
  face: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
  },
  rim: { borderWidth: 1, borderColor: 'rgba(0, 0, 0, 0.5)', backgroundColor: palette.white },
  chosen: { borderColor: palette.lagoon, backgroundColor: palette.lagoon },
  veil: { backgroundColor: 'rgba(0, 131, 143, 0.72)' },
});
