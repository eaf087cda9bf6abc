import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { fadeTransition } from './fadeTransition';

/** The colour of the header's clouds, fading out. */
const colours = ['#FBFAFF', '#FBFAFFE0', '#FBFAFF00'] as const;

/** Fades out the cards below the header's clouds. A mask would slow down scrolling. */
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
