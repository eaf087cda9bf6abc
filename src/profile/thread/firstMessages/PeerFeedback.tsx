import { StyleSheet, View } from 'react-native';
import { sites } from '#/app/settings';
import { Picture } from '#/shared/common/Picture';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { nameIn } from '#/shared/language/nameIn';
import { palette } from '#/shared/style/palette';
import { findOwnDocument } from '../records';
import type { PeerSkill, Thread } from '../thread';
import { LinkButton, openResolvedUrl } from './LinkButton';
import { MessageText, TitledText } from './MessageText';
import { Foot, Head } from './Sender';

interface Rating {
  marks: number;
  title: string;
  question: (name: string) => readonly [string, string];
}

const ratings: Record<string, Rating> = {
  Needs: {
    marks: 1,
    title: 'Needs Improvement',
    question: (name) => [
      `What does ${name} need to do to meet your expectations?`,
      `อะไรที่ ${name} ต้องทำเพื่อให้ ทำได้ตามความคาดหมาย?`,
    ],
  },
  Meets: {
    marks: 2,
    title: 'Meets Expectations',
    question: (name) => [
      `What does ${name} need to do to exceed your expectations?`,
      `อะไรที่ ${name} ต้องทำเพื่อให้ ทำได้เกินความคาดหมาย?`,
    ],
  },
  Exceeding: {
    marks: 3,
    title: 'Exceeding Expectations',
    question: (name) => [
      `What does ${name} need to do to be truly outstanding?`,
      `อะไรที่ ${name} ต้องทำเพื่อให้ โดดเด่นและน่าจับตามอง?`,
    ],
  },
};
const outstanding: Rating = {
  marks: 4,
  title: 'Truly Outstanding',
  question: (name) => [`What makes ${name} Truly Outstanding?`, `อะไรที่ทำให้ ${name} โดดเด่นและน่าจับตามอง?`],
};

const four = [0, 1, 2, 3];
const six = [...four, 4, 5];

function SkillRow({ skill, color }: { skill: PeerSkill; color: string }) {
  const say = useSay();
  const name = nameIn(skill, useTextLanguage());
  const rating = skill.selected?.length ?? 0;
  return (
    <View style={styles.skill}>
      <View
        accessible
        role="img"
        aria-label={`${name}: ${say(`${rating} of ${six.length}`, `${rating} จาก ${six.length}`)}`}
        style={styles.meter}
      >
        <Text font="bold" size={13} color={palette.ink} style={styles.name}>
          {name}
        </Text>
        {six.map((place) => (
          <View key={place} style={[styles.box, place < rating && { backgroundColor: color }]} />
        ))}
      </View>
      {skill.detail ? <MessageText>{skill.detail}</MessageText> : null}
    </View>
  );
}

async function reportOf(thread: Thread): Promise<string> {
  const own = await findOwnDocument(thread);
  return own ? `${sites.insights}/peerfeedback/${encodeURIComponent(own)}` : '';
}

/** A colleague's feedback with a rating and skills: the newer, longer form. */
export function PeerFeedback({ thread }: { thread: Thread }) {
  const say = useSay();
  const { from_name = '', to_name = '', suggest, suggest_detail } = thread;
  const excels = thread.excels ?? [];
  const improves = thread.improves ?? [];
  const { marks, title, question } = ratings[suggest?.line1_en ?? ''] ?? outstanding;
  return (
    <>
      <Head thread={thread}>Peer Feedback from {from_name}</Head>
      <View style={styles.band}>
        {four.map((place) => (
          <Picture
            key={place}
            source={require('#/images/new_peer_feedback/overall_rating.png')}
            width={24}
            height={24}
            style={place >= marks && styles.unlit}
          />
        ))}
      </View>
      <Text font="bold" size={14} color={palette.ink}>
        You received a {title} rating
      </Text>
      <View style={styles.question}>
        <TitledText title={say(...question(to_name))}>{suggest_detail}</TitledText>
      </View>
      {excels.map((skill) => (
        <SkillRow key={skill.key ?? skill.name} skill={skill} color={palette.aqua} />
      ))}
      {improves.map((skill) => (
        <SkillRow key={skill.key ?? skill.name} skill={skill} color="#E45006" />
      ))}
      {sites.insights ? (
        <LinkButton
          leaves
          filled
          label={say('View complete report', 'ดูรายงานฉบับเต็ม')}
          onPress={() => openResolvedUrl(reportOf(thread))}
        />
      ) : null}
      <Foot thread={thread} />
    </>
  );
}

const styles = StyleSheet.create({
  band: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    borderRadius: 6,
    backgroundColor: palette.petrol,
  },
  unlit: { opacity: 0.2 },
  question: { padding: 12, borderRadius: 6, backgroundColor: 'rgba(0, 188, 212, 0.08)' },
  skill: { gap: 4 },
  meter: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  name: { flex: 1 },
  box: { width: 10, height: 10, borderRadius: 2, backgroundColor: palette.fog },
});
