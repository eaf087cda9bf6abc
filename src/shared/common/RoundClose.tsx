import { StyleSheet } from 'react-native';
import { useSay } from '#/shared/language';
import { useTopRoom } from '#/shared/scene/topRoom';
import { Picture } from './Picture';
import { Touch } from './Touch';

/** Stands at the scene's top left, over whatever scrolls. */
export function RoundClose({ onPress }: { onPress: () => void }) {
  const say = useSay();
  return (
    <Touch label={say('Close', 'ปิด')} onPress={onPress} style={[styles.close, { top: useTopRoom() }]}>
      <Picture source={require('#/images/running_track/round_close_onscroll.png')} width={36} height={36} steady />
    </Touch>
  );
}

const styles = StyleSheet.create({ close: { position: 'absolute', left: 20 } });
