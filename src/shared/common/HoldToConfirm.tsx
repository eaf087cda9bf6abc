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
  /** Not pressed for two seconds, or released too early: the parent component shows its first button again. */
  onGiveUp: () => void;
}

const HOLD_MS = 2000;

/** Button that must be held for two seconds. For actions that can't be undone, such as spending coins. */
export function HoldToConfirm({ onConfirm, onGiveUp }: Props) {
  const say = useSay();
  const after = useTimers();
  const [fill] = useState(() => new Animated.Value(0));
  const stopWaiting = useRef(() => {});
  const confirmed = useRef(false);
  const giveUp = useEffectEvent(onGiveUp);

  useEffect(() => {
    stopWaiting.current = after(HOLD_MS, () => giveUp());
  }, [after]);
  // The button can unmount while it is pressed.
  useEffect(() => () => fill.stopAnimation(), [fill]);

  const moveTo = (toValue: number, duration: number) =>
    Animated.timing(fill, { toValue, duration, easing: Easing.linear, useNativeDriver: true });

  /**
   * Screen readers send a click without press events, and can't hold: the first click starts the hold, the next one
   * ends it. After a press by finger or key, clicks are ignored, because a busy phone may report the click of a short
   * tap a second late.
   */
  const touched = useRef(false);
  const clicked = useRef(false);

  const hold = () => {
    stopWaiting.current();
    moveTo(1, HOLD_MS).start(({ finished }) => {
      if (!finished || confirmed.current) return;
      confirmed.current = true;
      if (touched.current) ignoreRelease();
      onConfirm();
    });
  };
  const letGo = () => {
    if (confirmed.current) return;
    fill.stopAnimation((level) => {
      moveTo(0, HOLD_MS * level).start();
      const wait = level < 0.1 ? HOLD_MS : HOLD_MS * level;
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
