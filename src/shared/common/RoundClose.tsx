import { StyleSheet } from 'react-native';
import { useTopRoom } from '#/shared/scene/topRoom';
import { CloseTouch } from './CloseTouch';
import { Picture } from './Picture';

/** Stands at the scene's top left, over whatever scrolls. */
export function RoundClose({ onPress }: { onPress: () => void }) {
  return (
    <CloseTouch onPress={onPress} style={[styles.close, { top: useTopRoom() }]}>
      <Picture source={require('#/images/running_track/round_close_onscroll.png')} width={36} height={36} steady />
    </CloseTouch>
  );
}

const styles = StyleSheet.create({ close: { position: 'absolute', left: 20 } });
