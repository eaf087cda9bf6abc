import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { CloseButton } from './CloseButton';
import { useNotchOffset } from './useNotchOffset';

interface Props {
  /** The page is scrolled down. */
  isFar: boolean;
  onClose: () => void;
  onTop: () => void;
}

/** Buttons that stay in place while the page scrolls. */
export function Controls({ isFar, onClose, onTop }: Props) {
  const say = useSay();
  const top = 28 + useNotchOffset();
  return (
    <>
      <View style={[styles.close, { top }]}>
        <CloseButton white={isFar} onPress={onClose} />
      </View>
      {isFar && (
        <Touch label={say('Back to top', 'กลับขึ้นด้านบน')} onPress={onTop} style={[styles.top, { top }]}>
          <Picture source={require('#/images/profile/go_top.png')} width={48} height={48} />
        </Touch>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  close: { position: 'absolute', left: 26 },
  top: { position: 'absolute', alignSelf: 'center' },
});
