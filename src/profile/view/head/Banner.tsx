import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { houseOf } from '#/shared/houses';
import type { Profile } from '../useProfile';

const emptyBanner: number = require('#/images/profile/house_banner_empty.png');

/** The banner of the person's house; a grey one if they have none yet. */
export function Banner({ profile: { person } }: { profile: Profile }) {
  const house = houseOf(person.house);
  const source = house ? house.pictures.banner : person.email && person.house === undefined ? emptyBanner : undefined;
  return (
    <View style={styles.banner}>{source !== undefined && <Picture source={source} width={468} height={205} />}</View>
  );
}

export function HouseWord({ profile: { person } }: { profile: Profile }) {
  const house = houseOf(person.house);
  // Leaves space for the close button.
  const width = Math.min(250, useWindowDimensions().width - 2 * 80);
  return <View style={styles.word}>{house && <Picture source={house.pictures.word} width={width} height={50} />}</View>;
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 205,
    alignItems: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  word: { height: 50 },
});
