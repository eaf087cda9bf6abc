import { StyleSheet, View } from 'react-native';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { MessageText } from '../thread/firstMessages/MessageText';
import type { Thread } from '../thread/thread';
import { ConversationFigures } from './ConversationFigures';
import { readFigures } from './figures';
import { conversationLog, readSummary } from './summary';
import { type Person, useSummaryTexts } from './summaryTexts';

const Bar = ({ width }: { width: number }) => <View style={[styles.bar, { width }]} />;

/**
 * Widths of the placeholder lines. Together they are about as high as most summaries, so that the threads below don't
 * move.
 */
const lines = [240, 180, 210, 160, 230, 140];

interface Props {
  person: Person;
  /** The person's first page of threads. */
  threads: readonly Thread[];
  /** Whether there are figures for this person. */
  counted: boolean;
}

/** An AI summary of a person's threads in the last 30 days. Placeholder lines are shown until it has loaded. */
export function SummaryCard({ person, threads, counted }: Props) {
  const thai = useTextLanguage() === 'th';
  const { header, nothing } = useSummaryTexts(person);
  const log = conversationLog(threads);
  const about = { email: person.email, firstname: person.firstname ?? '', isUser: person.isUser, thai };
  const { record, loading } = useRecord(readSummary, about, threads[0]?.updatedate, log || undefined);
  const { record: figures } = useRecord(readFigures, counted ? person.email : undefined);
  const summary = log ? record : nothing;
  if (!summary && !loading) return null;
  return (
    <View style={styles.card}>
      <Text font="bold" size={14} color={palette.ink}>
        {header}
      </Text>
      {summary ? (
        <>
          <MessageText>{summary.overview}</MessageText>
          {summary.highlights.map((highlight) => (
            <MessageText key={highlight}>• {highlight}</MessageText>
          ))}
          {summary.action ? <MessageText>{summary.action}</MessageText> : null}
        </>
      ) : (
        lines.map((width) => <Bar key={width} width={width} />)
      )}
      {counted && (figures ? <ConversationFigures figures={figures} /> : <Bar width={200} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 12, marginTop: 12, padding: 16, gap: 8, borderRadius: 8, backgroundColor: palette.white },
  bar: { height: 14, borderRadius: 7, backgroundColor: palette.mist },
});
