import { ScrollView, StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import { type Choice, isLocked, isUnlocked, type Option, type Part, pictureOf, type Unlocked } from './choice';

interface Props {
  part: Part;
  data: readonly Option[];
  avatarUser: Unlocked;
  choice: Choice;
  onSelect: (option: Option) => void;
}

/** The options of one part, each previewed on the user's hand. */
export const OptionGrid = ({ part, data, avatarUser, choice, onSelect }: Props) => (
  <ScrollView contentContainerStyle={styles.grid}>
    {data.map((option) => {
      const { code, color } = option;
      const selected = choice[part] === code;
      return (
        <Touch
          key={code}
          role="radio"
          chosen={selected}
          label={code}
          onPress={() => onSelect(option)}
          style={[styles.option, selected && styles.selected]}
        >
          {color ? (
            <View style={[styles.face, { backgroundColor: color }]} />
          ) : (
            <Picture
              source={pictureOf('lg-round', { ...choice, [part]: code })}
              width={52}
              height={52}
              style={styles.face}
            />
          )}
          <Badge locked={isLocked(part, option, avatarUser)} unlocked={isUnlocked(part, option, avatarUser)} />
        </Touch>
      );
    })}
  </ScrollView>
);

function Badge({ locked, unlocked }: { locked: boolean; unlocked: boolean }) {
  if (!locked && !unlocked) return null;
  const [color, icon] = locked
    ? ['#3C3C3C', require('#/images/checkin_avatar/ic_locked.png')]
    : [palette.leaf, require('#/images/checkin_avatar/ic_unlocked.png')];
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Picture source={icon} width={16} height={16} tint={palette.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  grid: {
    width: 300,
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    padding: 12,
    paddingRight: 0,
    paddingBottom: 66,
  },
  option: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: 'transparent',
    borderRadius: 30,
  },
  selected: { borderColor: palette.teal },
  face: { width: 52, height: 52, borderRadius: 26, backgroundColor: '#EBEBEB' },
  badge: {
    position: 'absolute',
    right: -8,
    bottom: -8,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
  },
});
