import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CloseTouch } from '#/shared/common/CloseTouch';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

/** Explains how to refill mega votes once the first ones are used up. */
export function RefillHint({ onClose }: { onClose: () => void }) {
  const [shade] = useState(() => new Animated.Value(0));
  useEffect(() => Animated.timing(shade, { toValue: 1, duration: 500, useNativeDriver: true }).start(), [shade]);
  return (
    <Animated.View style={[styles.guide, { opacity: shade }]}>
      <View style={styles.tip} />
      <View style={styles.bubble}>
        <View style={styles.words}>
          <Text font="black" size={15} color={palette.ink}>
            Refill Mega-Vote
          </Text>
          <Text size={14} color={palette.ink}>
            {'Tab here to refill your\nMega-Vote at any time'}
          </Text>
        </View>
        <CloseTouch onPress={onClose}>
          <Picture source={require('#/images/ic_close_black.png')} width={15} height={15} />
        </CloseTouch>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  guide: { alignItems: 'center' },
  tip: {
    width: 0,
    height: 0,
    borderLeftWidth: 9,
    borderRightWidth: 9,
    borderBottomWidth: 10,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: palette.white,
  },
  bubble: { flexDirection: 'row', gap: 16, padding: 14, borderRadius: 12, backgroundColor: palette.white },
  words: { gap: 4 },
});
