import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

/** The scene above has been painted by then. */
const PAINTED = 100;

/** Hides a scene that another one covers, in its place. */
export function useCovered(): ViewStyle | false {
  const inFront = useIsFocused();
  const [covered, setCovered] = useState(false);
  useEffect(() => {
    if (inFront) return undefined;
    const timer = setTimeout(() => setCovered(true), PAINTED);
    return () => {
      clearTimeout(timer);
      setCovered(false);
    };
  }, [inFront]);
  return covered && !inFront && styles.covered;
}

// React Native knows no such style, browsers do.
const styles = StyleSheet.create({ covered: { visibility: 'hidden' } as ViewStyle });
