import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PageDots } from '#/shared/common/PageDots';
import { palette } from '#/shared/style/palette';
import { barTravel, type Span } from './barTravel';

const SLOT = 16;
const DOT = 8;

const cover = ([first, last]: Span) => ({ left: (SLOT - DOT) / 2 + first * SLOT, width: (last - first) * SLOT + DOT });

interface Props {
  /** Index of the current page. */
  page: number;
  totalPage: number;
}

/** A dot for each page of the day, and a bar that slides to the current one. */
export function CustomViewPager({ page, totalPage }: Props) {
  const travel = barTravel(page, totalPage);
  return (
    <View style={[styles.dots, { width: totalPage * SLOT }]}>
      <PageDots count={totalPage} page={page} />
      {travel && (
        <Animated.View
          style={[
            styles.bar,
            cover(travel[2]),
            {
              animationName: {
                '0%': cover(travel[0]),
                '11%': cover(travel[0]),
                '44%': cover(travel[1]),
                '67%': cover(travel[1]),
                '100%': cover(travel[2]),
              },
              animationDuration: 900,
              animationTimingFunction: 'linear',
            },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { alignSelf: 'center' },
  bar: { position: 'absolute', top: 0, height: DOT, borderRadius: DOT / 2, backgroundColor: palette.white },
});
