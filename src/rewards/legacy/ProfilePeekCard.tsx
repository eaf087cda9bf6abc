import { Platform, StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { houseOf } from '#/shared/houses';
import { medals } from '#/shared/medals';
import { palette, signal } from '#/shared/style/palette';

interface Props {
  /** If empty, a default picture shows. */
  profileimage: string;
  profilename: string;
  profileteam: string;
  /** Number of each medal. */
  profilemedal: Readonly<Record<string, number>>;
  /** The company's names for the medals. */
  profilemedalname: Readonly<Record<string, string>>;
  /** Key of the house. */
  house_id: string;
}

const SIZE = 320;
const LONG_NAME = 25;

const order = ['Creativity', 'Initiative', 'Kindness', 'Strength', 'Charisma', 'Intelligence'] as const;

const Medal = ({ medal, name, held }: { medal: string; name: string | undefined; held: boolean }) => (
  <View style={styles.medal}>
    <Picture
      source={held ? medals[medal]?.on : medals[medal]?.off}
      width={43}
      height={52}
      label={held ? name : undefined}
      style={!held && styles.missing}
    />
    <Text size={9} color={held ? signal.amber : '#E0E0E0'} numberOfLines={1}>
      {name}
    </Text>
  </View>
);

/**
 * Card with a colleague's profile, in English in every language. Not used by any scene, but kept as one of the agreed
 * reward components.
 */
export function ProfilePeekCard(props: Props) {
  const { profileimage, profilename, profileteam, profilemedal, profilemedalname, house_id } = props;
  const house = houseOf(house_id);
  const hasMedals = order.some((medal) => (profilemedal[medal] ?? 0) > 0);
  const isLong = Platform.OS === 'android' && profilename.length >= LONG_NAME;
  return (
    <View style={styles.card}>
      <Picture
        source={profileimage || require('#/images/profile_default.png')}
        width={SIZE}
        height={SIZE}
        fit="cover"
      />
      <View style={styles.texts}>
        {house && <Picture source={house.pictures.home} width={SIZE} height={240} style={styles.house} />}
        <Text
          font="bold"
          size={isLong ? 18 : 20}
          color={palette.white}
          numberOfLines={1}
          adjustsFontSizeToFit={Platform.OS === 'ios'}
        >
          {profilename}
        </Text>
        <Text size={14} color={palette.white}>
          {profileteam.toUpperCase()}
        </Text>
        <View style={styles.medals}>
          {hasMedals &&
            order.map((medal) => (
              <Medal key={medal} medal={medal} name={profilemedalname[medal]} held={medal in profilemedal} />
            ))}
        </View>
        {house && (
          <Text font="black" size={16} color={palette.white}>
            {`HOUSE OF ${house.name.toUpperCase()}`}
          </Text>
        )}
        <Text size={10} color={palette.fog}>
          pull down to close
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: SIZE, borderRadius: 6, overflow: 'hidden', backgroundColor: palette.night },
  texts: { alignItems: 'center', gap: 16, paddingTop: 24, paddingBottom: 12 },
  house: { position: 'absolute', bottom: 0, opacity: 0.3 },
  medals: { minHeight: 64, flexDirection: 'row', gap: 4.4 },
  medal: { width: 43, alignItems: 'center' },
  missing: { opacity: 0.5 },
});
