import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Back } from './Back';
import { Balances } from './Balances';
import { Photo } from './Photo';

const PHOTO = 42;
/** The balances, and how far the photo's sign reaches out. */
const TAKEN = 172;
/** From the right edge to the photo, where the balances leave it no room in the middle. */
const BESIDE_BALANCES = 193;

/** The header on one line, while a list is scrolled. */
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
