import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useSay, type Wording } from '#/shared/language';
import { numberOr } from '#/shared/records/numberOr';
import { palette } from '#/shared/style/palette';
import { PanelCard } from '../PanelCard';

/** How far a house has come in a month. */
export interface HouseResult {
  name?: string;
  /** Kilometres; may be stored as text. */
  distance?: number | string;
  /** What it has earned; nothing for one that has missed its target. */
  xp?: number;
}

interface Props extends Omit<ComponentProps<typeof PanelCard>, 'children'> {
  /** Short names: gold, silver, bronze. */
  runners: readonly string[];
  houses: readonly HouseResult[];
}

interface Sign {
  label: Wording;
  picture: number;
}

const medals: readonly Sign[] = [
  { label: ['GOLD', 'เหรียญทอง'], picture: require('#/images/running_track/medal_gold.png') },
  { label: ['SILVER', 'เหรียญเงิน'], picture: require('#/images/running_track/medal_silver.png') },
  { label: ['BRONZE', 'เหรียญทองแดง'], picture: require('#/images/running_track/medal_bronze.png') },
];

const third = require('#/images/running_track/trophy_bronze.png');
const trophies: readonly Sign[] = [
  { label: ['HOUSE WINNER', 'บ้านที่ชนะ'], picture: require('#/images/running_track/trophy_gold.png') },
  { label: ['RUNNER UP', 'รองอันดับ 1'], picture: require('#/images/running_track/trophy_silver.png') },
  { label: ['2ND RUNNER UP', 'รองอันดับ 2'], picture: third },
];

const Label = ({ children }: { children: string }) => (
  <Text font="bold" size={11} color={palette.slate}>
    {children}
  </Text>
);

export function Medals({ children }: { children: (place: number) => ReactNode }) {
  const say = useSay();
  return (
    <View style={styles.medals}>
      {medals.map(({ label, picture }, place) => (
        <View key={label[0]} style={styles.medal}>
          <Picture source={picture} width={58} height={58} />
          <Label>{say(...label)}</Label>
          {children(place)}
        </View>
      ))}
    </View>
  );
}

/** What a house earns in a month; nothing for one that has missed its target. */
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
    <Text font="bold" size={12} color={xp === undefined ? palette.slate : palette.ink}>
      +{xp ?? 0} XP
    </Text>
  </View>
);

function HouseLine({ house: { name, distance, xp }, place }: { house: HouseResult; place: number }) {
  const say = useSay();
  const kilometres = numberOr(0, distance);
  const trophy = trophies[place];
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

/** How a month's race has ended: the three best runners, and the houses in their order. */
export const MonthCard = ({ runners, houses, ...frame }: Props) => (
  <PanelCard {...frame}>
    <Medals>
      {(place) => (
        <Text size={14} color={palette.ink} numberOfLines={1} adjustsFontSizeToFit>
          {runners[place]}
        </Text>
      )}
    </Medals>
    {houses.map((house, place) => (
      <HouseLine key={place} house={house} place={place} />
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
  // Large letters put the distance below the name.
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
