import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import { MARGIN } from '../page/Section';
import type { Track } from '../records';
import { trackName } from './texts';

interface Props {
  tracks: readonly Track[];
  chosen: number;
  /** Number of completed badges in the chosen track. */
  count: number;
  onChoose: (index: number) => void;
}

/** The tracks as tabs. Scrolls so that the one before the chosen one is visible too. */
export function TrackBar({ tracks, chosen, count, onChoose }: Props) {
  const language = useTextLanguage();
  const bar = useRef<ScrollView>(null);
  const offsets = useRef<number[]>([]);
  const show = (animated: boolean) =>
    bar.current?.scrollTo({ x: offsets.current[Math.max(0, chosen - 1)] ?? 0, animated });
  useEffect(() => show(true));
  return (
    <ScrollView
      ref={bar}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      onContentSizeChange={() => show(false)}
    >
      <View role="tablist" style={styles.tracks}>
        {tracks.map(({ key, name }, index) => {
          const isChosen = index === chosen;
          return (
            <View
              key={key}
              onLayout={({ nativeEvent: { layout } }) => {
                offsets.current[index] = layout.x - MARGIN;
              }}
            >
              <Touch
                role="tab"
                chosen={isChosen}
                onPress={() => onChoose(index)}
                style={[styles.track, !isChosen && styles.dimmed]}
              >
                <Text font="bold" size={16} color={palette.white}>
                  {trackName(name, language)}
                </Text>
                {isChosen && count > 0 && (
                  <View style={styles.count}>
                    <Picture
                      source={require('#/images/profile/hexagon.png')}
                      width={24}
                      height={27}
                      style={StyleSheet.absoluteFill}
                    />
                    <Text font="bold" size={12} color={palette.ink}>
                      {count}
                    </Text>
                  </View>
                )}
              </Touch>
              {isChosen && count > 0 && <View style={styles.line} />}
            </View>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  tracks: { flexDirection: 'row', gap: 20, paddingHorizontal: MARGIN },
  track: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  dimmed: { opacity: 0.6 },
  count: { width: 24, height: 27, alignItems: 'center', justifyContent: 'center' },
  line: { height: 4, borderRadius: 2, backgroundColor: palette.white },
});
