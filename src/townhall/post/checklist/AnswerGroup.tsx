import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import type { Answers } from './useResponses';

/** Number of pictures shown. */
const MOST = 10;

interface Props {
  answers: Answers;
  emails: readonly string[];
  /** Number of people asked. The list shows `emails` as a percentage of it. */
  total: number;
  /** Text after their number, such as "checked this option". */
  answerText: string;
  item?: string;
}

/** Pictures of some users who gave the same answer, and a link to the whole list. */
export function AnswerGroup({ answers: { audience }, emails, total, answerText, item }: Props) {
  const known = emails.flatMap((email) => audience.get(email) ?? []);
  const all = () =>
    open('checkedlistuser', {
      users: known.map(({ email }) => email),
      sum_all: total,
      _val: emails.length,
      text_status: answerText,
      item_title: item,
    });
  return (
    <View style={styles.group}>
      <View style={styles.faces}>
        {known.slice(0, MOST).map(({ email, title, image }) => (
          <Touch key={email} label={title} onPress={() => open('profileview', { email })}>
            <Avatar picture={image} size={24} />
          </Touch>
        ))}
      </View>
      <Touch onPress={all} style={styles.all}>
        <Text font="bold" size={13} color={palette.lagoon}>
          View List
        </Text>
      </Touch>
    </View>
  );
}

/** Icon for users who see names that others don't. */
export const NamesHiddenIcon = ({ answers }: { answers: Answers }) =>
  answers.isLocked && (
    <Picture
      source={require('#/images/checklist/ic_lock.png')}
      label="Names are hidden from others"
      width={16}
      height={16}
    />
  );

const styles = StyleSheet.create({
  group: { gap: 6 },
  faces: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  all: { alignSelf: 'flex-start', minHeight: 24, justifyContent: 'center' },
});
