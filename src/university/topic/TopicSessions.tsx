import { ScrollView, StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { hasStarted, type ListedSession } from '#/shared/sessions/session';
import { palette } from '#/shared/style/palette';
import { useNow } from '#/shared/time/clock';
import { useUser } from '#/shared/user';
import { SessionSummary } from '../sessions/SessionSummary';
import { openNow } from '../sessions/status';

interface Props {
  topic: string;
  sessions: readonly ListedSession[];
}

/** Sessions on a topic, and a card to create the next one. */
export function TopicSessions({ topic, sessions }: Props) {
  const say = useSay();
  const timezone = useUser()?.timezone;
  const now = useNow();
  return (
    <View style={styles.section}>
      <Text font="bold" size={15} color={palette.ink} role="heading" style={styles.title}>
        {say('Sessions', 'เซสชั่น')}
      </Text>
      <ScrollView
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      >
        {sessions.map((session) => (
          <SessionSummary
            key={session.class_id}
            small
            session={session}
            status={hasStarted(session, timezone, now) ? undefined : openNow}
            style={styles.card}
          />
        ))}
        <Touch
          onPress={() => open('universitycreateclass', { topic_id: topic, topic_page: true })}
          style={[styles.card, styles.create]}
        >
          <Text font="bold" size={15} color={palette.violet}>
            {say('+ Create a Session', '+ สร้างเซสชั่น')}
          </Text>
          <Text size={13} color={palette.slate} style={styles.words}>
            {say(
              'Become a topic leader by organizing a learning opportunity or activity',
              'เริ่มเป็นผู้นำกิจกรรมด้วยการจัด session สร้างโอกาสการเรียนรู้',
            )}
          </Text>
        </Touch>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, paddingTop: 20, paddingBottom: 12 },
  title: { paddingHorizontal: 16 },
  cards: { gap: 10, paddingHorizontal: 16 },
  card: { width: 232, minHeight: 108, padding: 12, borderRadius: 10, backgroundColor: palette.mist },
  create: {
    gap: 6,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: palette.fog,
    backgroundColor: palette.white,
  },
  words: { lineHeight: 18 },
});
