import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Avatar } from '#/shared/common/Avatar';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

interface Props {
  data: { title: string; content?: string; icon?: string };
  /** Label of the action. Without it the notice can only be dismissed. */
  text_link?: string;
  onReadSparkNoti?: () => void;
  onDismissSparkNoti: () => void;
}

const TextButton = ({ label, onPress }: { label: string; onPress?: () => void }) => (
  <Touch onPress={onPress}>
    <Text font="bold" size={14} color="rgba(0, 0, 0, 0.7)">
      {label}
    </Text>
  </Touch>
);

/** A notice inside the app, for a toast panel. One of the agreed controls, though no screen uses it yet. */
export function SparkNotice({ data, text_link, onReadSparkNoti, onDismissSparkNoti }: Props) {
  return (
    <View style={styles.card}>
      <Avatar picture={data.icon} size={36} />
      <View style={styles.texts}>
        <Touch onPress={() => open('myprofile', { sparknotiIos: true })}>
          <TextLanguage.Provider value="en">
            <Text font="bold" size={16} color={palette.ink} fixed>
              {data.title} from Brevola
            </Text>
          </TextLanguage.Provider>
          {data.content ? (
            <Text size={14} color={palette.ink} fixed>
              {data.content}
            </Text>
          ) : null}
        </Touch>
        <View style={styles.actions}>
          {text_link ? <TextButton label={text_link} onPress={onReadSparkNoti} /> : null}
          <TextButton label="DISMISS" onPress={onDismissSparkNoti} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 10 },
  actions: { flexDirection: 'row', gap: 24 },
});
