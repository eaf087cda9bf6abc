import { StyleSheet, View } from 'react-native';
import { useLanguage } from '#/app/store/language';
import type { Coach } from '#/questions/coach/records';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { currentUser } from '#/shared/user';
import { Face } from './Face';
import { initialsOf, type ManagerChain, type Person } from './managerChain';

const OVERLAP = 14;

/** An empty `profilepic_small` means that the person has no picture at all. */
const pictureOf = ({ profilepic_small, profilepic }: Person) => profilepic_small ?? profilepic;

/** The recipient in front, with the person who gets a copy faded behind. */
function Readers({ chain: { receiver, copy } }: { chain: ManagerChain }) {
  const people = [copy, receiver].filter((person) => person !== undefined);
  return people.map((person, index) => (
    <View key={person.email} style={index > 0 && styles.inFront}>
      <Face picture={pictureOf(person)} initials={initialsOf(person)} dimmed={person !== receiver} />
    </View>
  ));
}

function OnLeave() {
  const thai = useLanguage() === 'th';
  return thai ? (
    <Picture source={require('#/images/tag_onleave_th.png')} width={43} height={20} style={styles.onLeave} />
  ) : (
    <Picture source={require('#/images/tag_onleave_en.png')} width={55} height={17} style={styles.onLeave} />
  );
}

const CoachTag = ({ children }: { children: string }) => (
  <View style={styles.tag}>
    <TextLanguage.Provider value="en">
      <Text font="bold" size={11} color={palette.white} numberOfLines={1}>
        {children}
      </Text>
    </TextLanguage.Provider>
  </View>
);

interface Props {
  /** Name of the company, if it collects the answers anonymously. No person reads them then. */
  company?: string;
  /** Undefined until it has loaded. */
  chain?: ManagerChain;
  /** The personal coach of a user without a manager. */
  coach?: Coach;
  onAsk(): void;
  onPickCoach(): void;
}

/** Shows who receives the answer. A press explains it, or lets users without a manager choose a coach. */
export function Recipients({ company, chain, coach, onAsk, onPickCoach }: Props) {
  const say = useSay();
  if (company !== undefined) {
    return (
      <Text font="bold" size={11} color="rgba(0, 0, 0, 0.4)" numberOfLines={1} style={styles.company}>
        {company}
      </Text>
    );
  }
  const hasReader = chain?.receiver !== undefined;
  // The manager's record is missing. They still read the answer, so no coach is offered.
  if (!chain || (!hasReader && !chain.placeholder && currentUser()?.boss)) return null;
  return (
    <Touch
      label={
        hasReader ? say('Who will see my feedback?', 'ใคร? จะเห็น feedback ของฉันบ้าง') : say('Personal Coach', 'โค้ชส่วนตัว')
      }
      onPress={hasReader ? onAsk : onPickCoach}
      style={styles.people}
    >
      {hasReader && <Readers chain={chain} />}
      {!hasReader &&
        (coach ? (
          <Face picture={coach.profile_image} initials={coach.name?.[0]} />
        ) : (
          <CoachTag>{chain.placeholder ? 'Personal Coach' : 'Select Your Coach'}</CoachTag>
        ))}
      {chain.onLeave && <OnLeave />}
    </Touch>
  );
}

const styles = StyleSheet.create({
  company: { flexShrink: 100, marginLeft: 8 },
  // On the edge between the text and the row below it.
  people: { flexDirection: 'row', alignItems: 'center', top: -14 },
  inFront: { marginLeft: -OVERLAP },
  tag: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, backgroundColor: palette.rose },
  // Below the pictures, inside the area that takes taps.
  onLeave: { position: 'absolute', top: 33, left: 8 },
});
