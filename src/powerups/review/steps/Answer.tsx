import { StyleSheet, View } from 'react-native';
import { Input } from '#/shared/common/Input';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

/** Maximum length of a text that may be replaced by that of the last review. */
const SHORT = 15;

interface Props {
  label: string;
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
  /** Nothing can be written yet. */
  locked?: boolean;
  /** Text of this field in the last review. */
  previous?: string;
  height?: number;
}

/** A text field of the review. An icon in its corner inserts the text of the last review. */
export function Answer({ label, placeholder, value, onChange, locked = false, previous, height = 90 }: Props) {
  const say = useSay();
  return (
    <View style={styles.answer}>
      <Text size={13} color={palette.ink} style={styles.label}>
        {label}
      </Text>
      <View style={locked && styles.locked}>
        <Input
          aria-label={label}
          multiline
          editable={!locked}
          value={value}
          onChangeText={onChange}
          placeholder={placeholder}
          placeholderTextColor={palette.slate}
          style={[styles.field, { height }]}
        />
        {previous && value.trim().length <= SHORT && (
          <Touch
            label={say('From the last review', 'คำตอบจากการประเมินครั้งก่อน')}
            disabled={locked}
            onPress={() => onChange(previous)}
            style={styles.history}
          >
            <Picture source={require('#/images/power_up_gem/ic_history.png')} width={24} height={24} />
          </Touch>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  answer: { gap: 6 },
  label: { lineHeight: 19 },
  locked: { opacity: 0.4 },
  field: {
    paddingLeft: 12,
    paddingRight: 36,
    paddingVertical: 10,
    borderRadius: 8,
    fontSize: 14,
    lineHeight: 19,
    textAlignVertical: 'top',
    backgroundColor: '#F2F2F2',
  },
  history: { position: 'absolute', right: 8, bottom: 8 },
});
