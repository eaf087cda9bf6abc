import { StyleSheet } from 'react-native';
import { Over, OverCard } from '#/shared/common/Dialog';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { copyText } from '#/shared/device/clipboard';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import type { Entry, Thread } from './thread';

/** What the inbox leaves in the store's `message_copy` when a message is held. */
export interface Pressed {
  item?: Thread;
  entry?: Entry;
  /** The message that the thread opens with to change it. */
  edits?: Entry;
}

interface Props {
  visible?: boolean;
  entry: Entry;
  /** Whether it is a reply: answers to questions stay as they were given. */
  canEdit: boolean;
  onEdit: () => void;
  onClose: () => void;
}

/** What can be done with a message. */
export function OptionsBox({ visible = true, entry, canEdit, onEdit, onClose }: Props) {
  const isOwn = useUser()?.email === entry.user;
  const choose = (act: () => unknown) => () => {
    onClose();
    act();
  };
  return (
    <Over visible={visible} dim={0.46} label="Message options" onClose={onClose} onTapBeside={onClose}>
      <OverCard style={styles.card}>
        <TextLanguage.Provider value="en">
          <Text font="bold" size={12} color={palette.slate} style={styles.title}>
            MESSAGE OPTIONS
          </Text>
          <Touch onPress={choose(() => copyText(entry.message))} style={styles.row}>
            <Picture source={require('#/images/profile_messages/ic_copy.png')} width={24} height={24} />
            <Text size={16} color={palette.ink}>
              Copy to Clipboard
            </Text>
          </Touch>
          <Touch
            disabled={!canEdit || !isOwn}
            onPress={choose(onEdit)}
            style={[styles.row, !(canEdit && isOwn) && styles.unavailable]}
          >
            <Picture source={require('#/images/profile_messages/ic_edit.png')} width={24} height={24} />
            <Text size={16} color={palette.ink}>
              Edit
            </Text>
          </Touch>
        </TextLanguage.Provider>
      </OverCard>
    </Over>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 12 },
  title: { paddingHorizontal: 24, paddingVertical: 8 },
  row: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  unavailable: { opacity: 0.35 },
});
