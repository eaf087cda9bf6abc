import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useSay, type Wording } from '#/shared/language';
import { numberOr } from '#/shared/records/numberOr';
import { darker, palette } from '#/shared/style/palette';
import { PanelCard } from '../PanelCard';

/** Result of a house in a month. */
export interface HouseResult {
  name?: string;
  /** Kilometres; may be stored as text. */
  distance?: number | string;
  /** Experience earned. Undefined if the house has missed its target. */
  xp?: number;
}

interface Props extends Omit<ComponentProps<typeof PanelCard>, 'children'> {
  /** Short names of the runners with gold, silver and bronze. */
  runners: readonly string[];
  houses: readonly HouseResult[];
}

interface Award {
  label: Wording;
  picture: number;
}

const medals: readonly Award[] = [
  { label: ['GOLD', 'เหรียญทอง'], picture: require('#/images/running_track/medal_gold.png') },
  { label: ['SILVER', 'เหรียญเงิน'], picture: require('#/images/running_track/medal_silver.png') },
  { label: ['BRONZE', 'เหรียญทองแดง'], picture: require('#/images/running_track/medal_bronze.png') },
];

const third = require('#/images/running_track/trophy_bronze.png');
const trophies: readonly Award[] = [
  { label: ['HOUSE WINNER', 'บ้านที่ชนะ'], picture: require('#/images/running_track/trophy_gold.png') },
  { label: ['RUNNER UP', 'รองอันดับ 1'], picture: require('#/images/running_track/trophy_silver.png') },
  { label: ['2ND RUNNER UP', 'รองอันดับ 2'], picture: third },
];

const Label = ({ children }: { children: string }) => (
  <Text font="bold" size={11} color={palette.slate}>
    {children}
  </Text>
);

export function Medals({ children }: { children: (index: number) => ReactNode }) {
  const say = useSay();
  return (
    <View style={styles.medals}>
      {medals.map(({ label, picture }, index) => (
        <View key={label[0]} style={styles.medal}>
          <Picture source={picture} width={58} height={58} />
          <Label>{say(...label)}</Label>
          {children(index)}
        </View>
      ))}
    </View>
  );
}

/** Pill with the experience that a house earns. "+0 XP" if it has missed its target. */
export const Experience = ({ xp }: { xp: number | undefined }) => (
  <View style={[styles.pill, xp !== undefined && styles.earned]}>
    <Picture
      source={
        xp === undefined
          ? require('#/images/running_track/flag_off.png')
          : require('#/images/running_track/flag_on.png')
      }
      width={16}
      height={16}
    />
    <Text font="bold" size={12} color={xp === undefined ? darker(palette.slate, 0.1) : palette.ink}>
      +{xp ?? 0} XP
    </Text>
  </View>
);

function HouseLine({ house: { name, distance, xp }, index }: { house: HouseResult; index: number }) {
  const say = useSay();
  const kilometres = numberOr(0, distance);
  const trophy = trophies[index];
  return (
    <View style={styles.house}>
      <View style={styles.trophy}>
        <Picture source={trophy?.picture ?? third} width={40} height={40} />
      </View>
      <View style={styles.words}>
        {trophy && <Label>{say(...trophy.label)}</Label>}
        <View style={styles.way}>
          <Text size={14} color={palette.ink} numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <View style={styles.distance}>
            <Picture source={require('#/images/running_track/ic_running.png')} width={14} height={14} />
            <Text size={12} color={palette.slate}>
              {kilometres > 0 ? kilometres.toFixed(1) : 0} km
            </Text>
          </View>
        </View>
      </View>
      <Experience xp={xp} />
    </View>
  );
}

/** Results of a month: the three best runners, and the houses by rank. */
export const MonthCard = ({ runners, houses, ...frame }: Props) => (
  <PanelCard {...frame}>
    <Medals>
      {(index) => (
        <Text size={14} color={palette.ink} numberOfLines={1} adjustsFontSizeToFit>
          {runners[index]}
        </Text>
      )}
    </Medals>
    {houses.map((house, index) => (
      <HouseLine key={index} house={house} index={index} />
    ))}
  </PanelCard>
);

const styles = StyleSheet.create({
  medals: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 24 },
  medal: { width: 88, alignItems: 'center', gap: 3 },
  house: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  trophy: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: palette.mist,
  },
  words: { flex: 1, gap: 2 },
  // With a large font size, the distance wraps below the name.
  way: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  name: { minWidth: 72 },
  distance: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  pill: {
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: '#EDEDED',
  },
  earned: { backgroundColor: palette.mint },
});
