import { ScrollView, StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import type { PictureSource } from '#/shared/common/pictureSource';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { readStarters, type Starter } from '../records';
import { Panel } from './Panel';

interface RowProps {
  icon: PictureSource;
  children: string;
  onPress: () => void;
}

const Row = ({ icon, children, onPress }: RowProps) => (
  <Touch onPress={onPress} style={styles.row}>
    <Text size={15} color={palette.ink} style={styles.text}>
      {children}
    </Text>
    <Picture source={icon} width={20} height={20} />
  </Touch>
);

interface Props {
  name: string;
  onChoose: (question: Starter) => void;
  /** Called if the user wants to write their own question. */
  onOwn: () => void;
  onClose: () => void;
}

/** The company's questions for a check-in, and the option to write one. */
export function Starters({ name, onChoose, onOwn, onClose }: Props) {
  const say = useSay();
  const { record: starters = [] } = useRecord(readStarters);
  return (
    <Panel
      title={say(`Check in with ${name}`, `ลองเช็ค ${name} ดูสักหน่อย`)}
      describe={say('Select a conversation to initiate:', 'เลือกบทสนทนาเพื่อเริ่มต้น:')}
      onClose={onClose}
    >
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {starters.map((starter) => (
          <Row key={starter.key} icon={require('#/images/profile/conversation.png')} onPress={() => onChoose(starter)}>
            {say(starter.label_en, starter.label_th)}
          </Row>
        ))}
        <Row icon={require('#/images/profile/own_prompt.png')} onPress={onOwn}>
          {say('Craft a custom check-in with your own prompt', 'สร้างการเช็กอินแบบกำหนดเองด้วยคำถามของคุณเอง')}
        </Row>
      </ScrollView>
    </Panel>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: 8 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: palette.fog,
    borderRadius: 10,
  },
  text: { flex: 1, lineHeight: 21 },
});
