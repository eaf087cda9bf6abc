import { type Ref, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import type { Kind } from './requests';

const labels: Record<Kind, string> = {
  peer: 'Reject Peer Feedback',
  session: 'Reject Session Feedback',
  welcome: 'Reject Welcome Feedback',
  checkin: 'Reject Peer Checkin',
};

const RISE = 120;

interface Props {
  /** What is dragged: without it the zone hides below the screen. */
  kind?: Kind;
  /** Where a face has to be let go. */
  square: Ref<View>;
}

/** Rises from the foot of the screen while a face is dragged. */
export function RejectZone({ kind, square }: Props) {
  const [rise] = useState(() => new Animated.Value(0));
  // While it sinks it still says what it was for.
  const [label, setLabel] = useState(kind);
  if (kind && kind !== label) setLabel(kind);
  useEffect(() => {
    Animated.spring(rise, { toValue: kind ? -RISE : 0, useNativeDriver: true }).start();
  }, [rise, kind]);
  return (
    <View style={styles.foot}>
      <View ref={square} collapsable={false} style={styles.square} />
      {label && (
        <Animated.View aria-hidden={!kind} style={[styles.zone, { transform: [{ translateY: rise }] }]}>
          <Picture source={require('#/images/tray/round_reject.png')} width={32} height={32} />
          <TextLanguage.Provider value="en">
            <Text size={18} color={palette.white} style={styles.label}>
              {labels[label]}
            </Text>
          </TextLanguage.Provider>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 160,
    alignItems: 'center',
    justifyContent: 'flex-end',
    // A browser could scroll the scene down to the hidden zone.
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  square: { width: 120, height: 120 },
  zone: { position: 'absolute', bottom: -86, alignItems: 'center', gap: 8 },
  label: {
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: palette.slate,
  },
});
