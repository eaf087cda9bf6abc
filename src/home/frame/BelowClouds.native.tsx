import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import type * as browser from './BelowClouds';

/** Phones can't fade a list by itself: here the clouds end in mist. */
export const BelowClouds: typeof browser.BelowClouds = ({ top, children }) => (
  <View style={[styles.feed, { top }]}>
    {children}
    <LinearGradient colors={['#FBFAFF', '#FBFAFFB0', '#FBFAFF00']} style={styles.mist} />
  </View>
);

const styles = StyleSheet.create({
  feed: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  mist: { position: 'absolute', top: 0, left: 0, right: 0, height: 40, pointerEvents: 'none' },
});
