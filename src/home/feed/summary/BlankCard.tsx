import { StyleSheet, View } from 'react-native';
import { CARD } from './sizes';

/** Placeholder for the first card of the summary. */
export const BlankCard = () => <View aria-busy style={styles.card} />;

const styles = StyleSheet.create({
  card: { ...CARD, marginTop: 12, alignSelf: 'center', borderRadius: 12 },
});
