import { ScrollView, StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { PersonPicture } from '#/shared/people';
import { hasStarted, type ListedSession, organiserOf } from '#/shared/sessions/session';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';

function Card({ session }: { session: ListedSession }) {
  const say = useSay();
  const timezone = useUser()?.timezone;
  const { class_name, class_description, create_user } = session;
  const organiser = organiserOf(session);
  return (
    <Touch onPress={() => open('universitydetailclass', { value: { ...session } })} style={styles.card}>
      <Text font="bold" size={15} color={palette.ink} numberOfLines={1}>
        {class_name}
      </Text>
      <Text size={13} color={palette.slate} numberOfLines={2} style={styles.words}>
        {class_description}
      </Text>
      <View style={styles.foot}>
        <Touch label={organiser} onPress={() => open('profileview', { email: create_user })}>
          <PersonPicture email={create_user} size={16} />
        </Touch>
        <Text size={12} color={palette.slate} numberOfLines={1} style={styles.organiser}>
          {say('Led by ', 'นำโดย ')}
          {organiser}
        </Text>
        {!hasStarted(session, timezone) && (
          <Text size={12} color={palette.slate}>
            {'•  '}
            <Text font="bold" color="#6100ED">
              Open!
            </Text>
          </Text>
        )}
      </View>
    </Touch>
  );
}

interface Props {
  topic: string;
  sessions: readonly ListedSession[];
}

/** What was and is offered on a topic, and the place for the next one. */
export function TopicSessions({ topic, sessions }: Props) {
  const say = useSay();
  return (
    <View style={styles.section}>
      <Text font="bold" size={15} color={palette.ink} role="heading" style={styles.title}>
        {say('Sessions', 'เซสชั่น')}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {sessions.map((session) => (
          <Card key={session.class_id} session={session} />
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
  card: { width: 232, minHeight: 108, gap: 6, padding: 12, borderRadius: 10, backgroundColor: palette.mist },
  create: { justifyContent: 'center', borderWidth: 1, borderColor: palette.fog, backgroundColor: palette.white },
  words: { lineHeight: 18 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 'auto' },
  organiser: { flexShrink: 1 },
});
