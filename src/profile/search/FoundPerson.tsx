import { StyleSheet, View } from 'react-native';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import type { Person } from '#/shared/people/person';
import { palette } from '#/shared/style/palette';

interface Props {
  person: Person;
  team?: string | null;
  onOpen: (email: string) => void;
  onRemove?: (email: string) => void;
}

/** A person in the search, with a button that opens their profile. */
export function FoundPerson({ person: { email, title, image }, team, onOpen, onRemove }: Props) {
  const say = useSay();
  return (
    <View style={styles.row}>
      <Touch onPress={() => onOpen(email)} style={styles.person}>
        <Avatar picture={image} size={42} />
        <View style={styles.words}>
          <Text font="medium" size={16} color={palette.ink} numberOfLines={1}>
            {title}
          </Text>
          {team ? (
            <Text size={11} color={palette.slate} numberOfLines={1}>
              {team.toUpperCase()}
            </Text>
          ) : null}
        </View>
      </Touch>
      {onRemove && (
        <Touch label={say(`Remove ${title}`, `ลบ ${title}`)} onPress={() => onRemove(email)}>
          <Picture source={require('#/images/ic_close_20px.png')} width={20} height={20} tint={palette.slate} />
        </Touch>
      )}
    </View>
  );
}

export const Heading = ({ children }: { children: string }) => (
  <Text font="bold" size={12} color={palette.slate} role="heading" style={styles.heading}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  heading: { paddingHorizontal: 20, paddingTop: 16, paddingBottom: 8 },
});
