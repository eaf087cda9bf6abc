import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Back } from './Back';
import { Balances } from './Balances';
import { Photo } from './Photo';

interface Props {
  /** The scene was opened from outside: back leads to the home scene. */
  notification?: boolean;
}

const PHOTO = 42;
/** From the right edge to the photo, where the balances leave it no room in the middle. */
const BESIDE_BALANCES = 193;

/** The header on one line, while a list is scrolled. */
export function ProfileHeaderCollapsed({ notification }: Props) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.header}>
      <Back toHome={notification} />
      <View style={[styles.photo, { right: Math.max((width - PHOTO) / 2, BESIDE_BALANCES) }]}>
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
