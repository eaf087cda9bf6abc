import { ScrollView, StyleSheet, View } from 'react-native';
import { Over, OverCard } from '#/shared/common/Dialog';
import { Picture } from '#/shared/common/Picture';
import type { PictureSource } from '#/shared/common/sharpest';
import { EnglishOrThai, Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { readStarters, type Starter } from '../records';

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
  /** The user would rather write a question. */
  onOwn: () => void;
  onClose: () => void;
}

/** The questions with which a conversation can begin. One's own is always among them. */
export function Starters({ name, onChoose, onOwn, onClose }: Props) {
  const say = useSay();
  const { record: starters = [] } = useRecord(readStarters);
  const title = say(`Check in with ${name}`, `ลองเช็ค ${name} ดูสักหน่อย`);
  return (
    <Over dim={0.6} label={title} onClose={onClose} onTapBeside={onClose}>
      <EnglishOrThai>
        <OverCard style={styles.card}>
          <Text font="bold" size={18} color={palette.ink} role="heading">
            {title}
          </Text>
          <Text size={14} color={palette.slate}>
            {say('Select a conversations to initiate:', 'เลือกบทสนทนาเพื่อเริ่มต้น:')}
          </Text>
          <ScrollView style={styles.list}>
            <View style={styles.rows}>
              {starters.map((starter) => (
                <Row
                  key={starter.key}
                  icon={require('#/images/profile/conversation.png')}
                  onPress={() => onChoose(starter)}
                >
                  {say(starter.label_en, starter.label_th)}
                </Row>
              ))}
              <Row icon={require('#/images/profile/own_prompt.png')} onPress={onOwn}>
                {say('Craft a custom check-in with your own prompt', 'สร้างการเช็กอินแบบกำหนดเองด้วยคำถามของคุณเอง')}
              </Row>
            </View>
          </ScrollView>
        </OverCard>
      </EnglishOrThai>
    </Over>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 20, borderRadius: 14 },
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: 8, paddingTop: 6 },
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
