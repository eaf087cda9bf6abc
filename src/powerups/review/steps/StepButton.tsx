import { StyleSheet, View } from 'react-native';
import { Spinner } from '#/shared/common/Spinner';
import { SubmitView } from '#/shared/common/StripButton';
import { palette } from '#/shared/style/palette';

interface Props {
  /** Without it the button is disabled. */
  onPress?: () => void;
  busy?: boolean;
  children: string;
}

/** Button to the next step of a review. */
export const StepButton = ({ onPress, busy = false, children }: Props) => (
  <View>
    <SubmitView
      onPress={busy ? undefined : onPress}
      backgroundColor={onPress || busy ? '#C9366A' : '#8E8E96'}
      borderColor={onPress || busy ? '#8B3D50' : '#626262'}
    >
      {busy ? '' : children}
    </SubmitView>
    {busy && (
      <View style={styles.busy}>
        <Spinner size="small" color={palette.white} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({ busy: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
