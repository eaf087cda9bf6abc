import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, useWindowDimensions } from 'react-native';
import { GuidePage } from './GuidePage';
import { tour } from './tour';

interface Props {
  page: number;
  onTurn: (page: number) => void;
}

/** The pages side by side, turned by swiping. */
export function Pager({ page, onTurn }: Props) {
  const { width } = useWindowDimensions();
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const nearest = Math.round(nativeEvent.contentOffset.x / width);
    if (nearest !== page && tour[nearest]) onTurn(nearest);
  };
  return (
    <ScrollView
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
    >
      {tour.map((one) => (
        <GuidePage key={one.english} page={one} width={width} />
      ))}
    </ScrollView>
  );
}
