import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { houseName } from '#/shared/houses';
import type { Profile } from '../useProfile';

const houses = {
  corvus: {
    banner: require('#/images/profile/house_banner_corvus.png'),
    word: require('#/images/profile/house_word_corvus.png'),
  },
  delphinus: {
    banner: require('#/images/profile/house_banner_delphinus.png'),
    word: require('#/images/profile/house_word_delphinus.png'),
  },
  leonos: {
    banner: require('#/images/profile/house_banner_leonos.png'),
    word: require('#/images/profile/house_word_leonos.png'),
  },
};

const emptyBanner: number = require('#/images/profile/house_banner_empty.png');

/** The colours of the person's house behind the head of the page; grey ones for somebody who has not been placed yet. */
export function Banner({ profile: { person } }: { profile: Profile }) {
  const name = houseName(person.house);
  const source = name ? houses[name].banner : person.email && person.house === undefined ? emptyBanner : undefined;
  return (
    <View style={styles.banner}>{source !== undefined && <Picture source={source} width={468} height={205} />}</View>
  );
}

export function HouseWord({ profile: { person } }: { profile: Profile }) {
  const name = houseName(person.house);
  // The close button stands beside it.
  const width = Math.min(250, useWindowDimensions().width - 2 * 80);
  return <View style={styles.word}>{name && <Picture source={houses[name].word} width={width} height={50} />}</View>;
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
