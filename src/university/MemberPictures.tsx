import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { PersonPicture } from '#/shared/people';
import { useNameOf } from '#/shared/people/useNameOf';
import { palette } from '#/shared/style/palette';

interface Props {
  title: string;
  emails: readonly string[];
  /** Shown right of the title. */
  aside?: ReactNode;
  /** Number of free places, shown as empty circles. */
  freePlaces?: number;
}

/** Pictures of a topic's members or a session's guests. Each opens the user's profile. */
export function MemberPictures({ title, emails, aside, freePlaces = 0 }: Props) {
  const nameOf = useNameOf();
  return (
    <View style={styles.section}>
      <View style={styles.line}>
        <Text font="bold" size={15} color={palette.ink} role="heading" style={styles.title}>
          {title}
        </Text>
        {aside}
      </View>
      <View style={styles.pictures}>
        {emails.map((email) => (
          <Touch key={email} label={nameOf(email)} onPress={() => open('profileview', { email })}>
            <PersonPicture email={email} size={24} />
          </Touch>
        ))}
        {Array.from({ length: freePlaces }, (_, place) => (
          <View key={place} style={styles.free} />
        ))}
      </View>
    </View>
  );
}

interface LinkProps {
  onPress: () => void;
  children: string;
}

export const SmallLink = ({ onPress, children }: LinkProps) => (
  <Touch onPress={onPress}>
    <Text font="bold" size={13} color={palette.lagoon}>
      {children}
    </Text>
  </Touch>
);

const styles = StyleSheet.create({
  section: { gap: 10, paddingHorizontal: 16, paddingTop: 16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  free: { width: 24, height: 24, borderRadius: 12, backgroundColor: palette.fog },
});
