import { StyleSheet, View } from 'react-native';
import { Film } from '#/shared/common/Film';

const size = { width: 250, height: 174 };

/** Colleagues who talk to each other. */
export const PeerFilm = () => (
  <View style={styles.place}>
    <Film load={() => import('#/animations/peer-feedback-5.json')} autoPlay loop {...size} />
    <Film load={() => import('#/animations/peer-feedback-front.json')} autoPlay loop {...size} style={styles.front} />
  </View>
);

const styles = StyleSheet.create({
  place: { ...size, alignSelf: 'center' },
  front: { position: 'absolute' },
});
