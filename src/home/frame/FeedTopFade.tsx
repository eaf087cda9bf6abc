import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { fadeTransition } from './fadeTransition';

/** The colour of the header's clouds, ever thinner. */
const colours = ['#FBFAFF', '#FBFAFFE0', '#FBFAFF00'] as const;

/** Lies between the header's clouds and the cards that pass under them, so that these fade. A mask would slow the list down. */
export const FeedTopFade = ({ shown }: { shown: boolean }) => (
  <LinearGradient
    colors={colours}
    locations={[0, 0.35, 1]}
    style={[styles.mist, fadeTransition, !shown && styles.gone]}
  />
);

const styles = StyleSheet.create({
  mist: { position: 'absolute', top: 0, left: 0, right: 0, height: 44, pointerEvents: 'none' },
  gone: { opacity: 0 },
});
