import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export function StatusStrip({ color }: { color: string }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.strip, { height: top, backgroundColor: color }]}>
      <StatusBar style="light" />
    </View>
  );
}

const styles = StyleSheet.create({ strip: { position: 'absolute', top: 0, left: 0, right: 0 } });
