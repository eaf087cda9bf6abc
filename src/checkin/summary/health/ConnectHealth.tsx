import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { HealthDialog, Line } from './HealthDialog';
import { healthStoreName } from './healthStoreName';

interface Props {
  onAllow: () => void;
  onClose: () => void;
}

/** Asks for access to the phone's steps and sleep. */
export function ConnectHealth({ onAllow, onClose }: Props) {
  const say = useSay();
  return (
    <HealthDialog
      title={say(`Connect ${healthStoreName}`, `เชื่อมกับ ${healthStoreName}`)}
      accept={say('ALLOW ACCESS', 'อนุญาต')}
      dismiss={say('NOT NOW', 'ไม่ใช่ตอนนี้')}
      onAccept={onAllow}
      onDismiss={onClose}
    >
      <Line>
        {say(
          `In order to provide you with a complete view of your health progress, we need access to your Movement and Sleep data from ${healthStoreName}.`,
          `เพื่อให้เรารวบรวมข้อมูลเกี่ยวกับสุขภาพให้คุณได้อย่างครบถ้วน เราจำเป็นต้องเข้าถึงข้อมูลการเคลื่อนไหวและการนอนของคุณบน ${healthStoreName}.`,
        )}
      </Line>
      <Synced
        icon={require('#/images/spark/ring_modal_icons/ic_movement_on.png')}
        label="Movement"
        text={say('Syncing with your steps', 'เชื่อมต่อข้อมูลการเดินและวิ่งของคุณ')}
      />
      <Synced
        icon={require('#/images/spark/ring_modal_icons/ic_sleep_on.png')}
        label="Sleep"
        text={say('Syncing with your sleep duration', 'เชื่อมต่อข้อมูลการนอนหลับของคุณ')}
      />
      <Line>
        {say(
          'Please allow access by toggling permissions to enable this experience.',
          'กรุณาเปิดสิทธิเข้าถึง เพื่อเริ่มใช้งานฟังก์ชั่นนี้',
        )}
      </Line>
    </HealthDialog>
  );
}

const Synced = ({ icon, label, text }: { icon: number; label: string; text: string }) => (
  <View style={styles.row}>
    <Picture source={icon} width={32} height={32} />
    <View style={styles.what}>
      <Line bold>{label}</Line>
      <Text size={13} color={palette.slate}>
        {text}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  what: { flex: 1 },
});
