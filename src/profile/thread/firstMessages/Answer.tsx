import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import { Signature } from '../Reply';
import { authorOf, type Entry, questionOf, type Thread } from '../thread';
import { MessageText } from './MessageText';
import { Face } from './Sender';

interface Props {
  thread: Thread;
  entry: Entry;
  onHold?: (entry: Entry) => void;
  /** Shown below the answer. */
  children?: ReactNode;
}

/** The answer to a question. */
export function Answer({ thread, entry, onHold, children }: Props) {
  const language = useTextLanguage();
  return (
    <View style={styles.answer}>
      <Face thread={thread} email={thread.user_create} leadsTo={authorOf(thread, entry)} />
      <Touch role="none" activeOpacity={1} onLongPress={onHold && (() => onHold(entry))} style={styles.text}>
        <Text font="bold" size={14} color={palette.ink} style={styles.question}>
          {questionOf(thread, language)}
        </Text>
        <MessageText>{entry.message}</MessageText>
        {children}
        <Signature thread={thread} entry={entry} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  answer: { flexDirection: 'row', gap: 12 },
  text: { flex: 1, gap: 6 },
  /** Space for the mark in the card's corner. */
  question: { paddingRight: 12, lineHeight: 20 },
});
