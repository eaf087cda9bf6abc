import { StyleSheet, View } from 'react-native';
import { Film } from '#/shared/common/Film';
import { useIsLow } from '#/shared/scene/windowHeight';

/** Colleagues who talk to each other. */
export function PeerFilm() {
  const size = useIsLow() ? { width: 160, height: 111 } : { width: 250, height: 174 };
  return (
    <View style={[styles.place, size]}>
      <Film load={() => import('#/animations/peer-feedback-5.json')} autoPlay loop {...size} />
      <Film load={() => import('#/animations/peer-feedback-front.json')} autoPlay loop {...size} style={styles.front} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center' },
  front: { position: 'absolute' },
});
