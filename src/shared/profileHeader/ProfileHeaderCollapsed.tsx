import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Back } from './Back';
import { Balances } from './Balances';
import { Photo } from './Photo';

const PHOTO = 42;
/** Width of the balances, and of the part of the menu icon that is beside the photo. */
const TAKEN = 172;
/** Distance of the photo from the right edge, if it doesn't fit into the middle beside the balances. */
const BESIDE_BALANCES = 193;

/** Collapsed header, while a list is scrolled. */
export function ProfileHeaderCollapsed() {
  const middle = (useWindowDimensions().width - PHOTO) / 2;
  return (
    <View style={styles.header}>
      <Back />
      <View style={[styles.photo, { right: middle < TAKEN ? BESIDE_BALANCES : middle }]}>
        <Photo size="low" />
      </View>
      <Balances size="low" />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingLeft: 12,
    paddingBottom: 9,
  },
  photo: { position: 'absolute', bottom: 4 },
});
