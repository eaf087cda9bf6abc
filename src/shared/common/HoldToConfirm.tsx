import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet } from 'react-native';
import { useSay } from '#/shared/language';
import { useTimers } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { ignoreRelease } from './ignoreRelease';
import { Text } from './Text';
import { takeFocus } from './takeFocus';

interface Props {
  onConfirm: () => void;
  /** Nobody has held it for two seconds, or it was let go: the host shows its first button again. */
  onGiveUp: () => void;
}

const holdTime = 2000;

/** Confirms what cannot be undone, such as spending coins: it fills while it is held. */
export function HoldToConfirm({ onConfirm, onGiveUp }: Props) {
  const say = useSay();
  const after = useTimers();
  const [fill] = useState(() => new Animated.Value(0));
  const stopWaiting = useRef(() => {});
  const confirmed = useRef(false);
  const giveUp = useEffectEvent(onGiveUp);

  useEffect(() => {
    stopWaiting.current = after(holdTime, () => giveUp());
  }, [after]);
  // A finger may still lie on it when its place closes.
  useEffect(() => () => fill.stopAnimation(), [fill]);

  const moveTo = (toValue: number, duration: number) =>
    Animated.timing(fill, { toValue, duration, easing: Easing.linear, useNativeDriver: true });

  /**
   * Only a screen reader clicks without a press before, and cannot hold: its click starts the hold, and another ends it. Once a
   * finger or key has pressed, no click counts any more. A busy phone may report that of a short tap a second later.
   */
  const touched = useRef(false);
  const clicked = useRef(false);

  const hold = () => {
    stopWaiting.current();
    moveTo(1, holdTime).start(({ finished }) => {
      if (!finished || confirmed.current) return;
      confirmed.current = true;
      if (touched.current) ignoreRelease();
      onConfirm();
    });
  };
  const letGo = () => {
    if (confirmed.current) return;
    fill.stopAnimation((level) => {
      moveTo(0, holdTime * level).start();
      const wait = level < 0.1 ? holdTime : holdTime * level;
      stopWaiting.current = after(wait + 100, onGiveUp);
    });
  };
  const click = () => {
    if (touched.current) return;
    clicked.current = !clicked.current;
    if (clicked.current) hold();
    else letGo();
  };
  const touch = () => {
    touched.current = true;
    hold();
  };
  return (
    <Pressable ref={takeFocus} role="button" onPress={click} onPressIn={touch} onPressOut={letGo} style={styles.bar}>
      <Animated.View style={[styles.fill, { transform: [{ scaleX: fill }] }]} />
      <Text font="black" size={16} color={palette.ink}>
        {say('HOLD TO CONFIRM', 'กดค้างไว้เพื่อยืนยัน')}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    userSelect: 'none',
    backgroundColor: '#00E88F',
  },
  fill: { ...StyleSheet.absoluteFill, transformOrigin: 'left', backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});
