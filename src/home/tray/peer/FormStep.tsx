import { type ReactNode, useContext, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import type { PictureSource } from '#/shared/common/pictureSource';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { Change } from '../Answer';
import { ScrollBody } from '../formParts';
import type { NewPeerAnswer } from './ratings';

/** Props of each step of the form. */
export interface StepProps {
  /** Name of the colleague. */
  name: string;
  form: NewPeerAnswer;
  change(changes: Change<NewPeerAnswer>): void;
}

interface Props {
  icon: PictureSource;
  title: string;
  /** The form has not reached this step yet: it's dimmed. */
  later?: boolean;
  children?: ReactNode;
}

/** Milliseconds until the previous step has its final height. */
const SETTLE_MS = 350;

/** One step of the form. Scrolls into view when the form reaches it. */
export function FormStep({ icon, title, later = false, children }: Props) {
  const scrollTo = useContext(ScrollBody);
  const top = useRef(0);
  const waited = useRef(later);
  useEffect(() => {
    const isNext = waited.current && !later;
    waited.current = later;
    if (!isNext) return undefined;
    const timer = setTimeout(() => scrollTo(top.current - 12), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [later, scrollTo]);
  return (
    <View onLayout={({ nativeEvent }) => void (top.current = nativeEvent.layout.y)}>
      <View style={styles.head}>
        <Picture source={icon} width={24} height={24} style={later && styles.later} />
        <Text font="bold" size={13} color={later ? palette.slate : palette.ink} role="heading">
          {title}
        </Text>
      </View>
      {children && <View style={[styles.inside, later && styles.faded]}>{children}</View>}
    </View>
  );
}

export const Hint = ({ children }: { children: string }) => (
  <Text size={13} color={palette.slate}>
    {children}
  </Text>
);

/** Continues to the next step; disabled without `onPress`. */
export function NextButton({ onPress }: { onPress?: () => void }) {
  const say = useSay();
  return (
    <Touch
      disabled={!onPress}
      onPress={onPress}
      style={[styles.next, { backgroundColor: onPress ? palette.ink : palette.smoke }]}
    >
      <Text font="bold" size={14} color={palette.white}>
        {say('Next', 'ถัดไป')}
      </Text>
      <Picture source={require('#/images/nav_next.png')} width={16} height={16} tint={palette.white} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  later: { opacity: 0.4 },
  inside: {
    marginLeft: 11,
    marginTop: 6,
    paddingLeft: 21,
    paddingBottom: 8,
    gap: 12,
    borderLeftWidth: 2,
    borderLeftColor: palette.ink,
  },
  faded: { borderLeftColor: palette.fog },
  next: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 40,
    paddingHorizontal: 18,
    borderRadius: 20,
  },
});
