import { StyleSheet, View } from 'react-native';
import { support } from '#/app/settings';
import { useAppSelector } from '#/app/store';
import { Text } from '#/shared/common/Text';
import { composeMail } from '#/shared/device/links';
import { palette } from '#/shared/style/palette';
import { TRIES } from './actions';

const InboxHint = () => (
  <>
    <Text size={16} color={palette.white} style={styles.text}>
      Heads up! Your PIN code is zooming into your inbox.
    </Text>
    <Text font="bold" size={16} color={palette.white} style={styles.text}>
      Enter it here
    </Text>
  </>
);

const WrongCode = ({ left }: { left: number }) => (
  <View style={styles.wrong}>
    <Text role="alert" size={15} color={palette.white} style={styles.text}>
      {`The PIN code you entered is incorrect. You have ${left} attempt${left === 1 ? '' : 's'} remaining.`}
    </Text>
    <Text size={15} color={palette.white} style={styles.text}>
      For support, please{' '}
      <Text font="bold" role="link" onPress={() => composeMail(support.email)} style={styles.link}>
        contact us here
      </Text>
    </Text>
  </View>
);

/** Says that the code was mailed, or how many attempts are left after a wrong one. */
export function CodeHint() {
  const wrong = useAppSelector((state) => state.scanQrcode.count_error);
  return wrong === 0 ? <InboxHint /> : <WrongCode left={TRIES - wrong} />;
}

const styles = StyleSheet.create({
  text: { textAlign: 'center', lineHeight: 24 },
  wrong: { padding: 16, gap: 6, borderRadius: 12, backgroundColor: 'rgba(20, 12, 70, 0.72)' },
  link: { textDecorationLine: 'underline' },
});
