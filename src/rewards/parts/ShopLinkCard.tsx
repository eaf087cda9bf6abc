import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useAppSelector } from '#/app/store';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSafeAreaBottom } from '#/shared/scene/safeArea';
import { palette } from '#/shared/style/palette';

interface Props {
  icon: number;
  question: string;
  /** Text before the name of the other shop. */
  way: string;
  place: string;
  onPress: () => void;
}

/** Distance by which the card slides out. */
const OUT = 120;
const FROM_FOOT = 16;

/** Card that links the rewards store and the gift shop. It slides out while the header is collapsed. */
export function ShopLinkCard({ icon, question, way, place, onPress }: Props) {
  const hidden = useAppSelector((state) => state.main.scroll_header === 0);
  const [down] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(down, { toValue: hidden ? OUT : 0, duration: 1000, useNativeDriver: true }).start();
  }, [down, hidden]);
  return (
    <Animated.View
      style={[
        styles.place,
        { bottom: Math.max(FROM_FOOT, useSafeAreaBottom()) },
        { transform: [{ translateY: down }] },
      ]}
    >
      <Touch onPress={onPress} style={styles.card}>
        <Picture source={icon} width={40} height={40} />
        <View style={styles.texts}>
          <Text size={14} color={palette.ink}>
            {question}
          </Text>
          <Text size={14} color={palette.ink}>
            {way}
            <Text font="bold" size={14} color={palette.lagoon} style={styles.link}>
              {place}
            </Text>
          </Text>
        </View>
      </Touch>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, pointerEvents: 'box-none' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: palette.white,
    boxShadow: '0 4px 16px rgba(43, 33, 85, 0.3)',
  },
  texts: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
