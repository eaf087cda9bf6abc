import { StyleSheet, View } from 'react-native';
import { Film, type FilmSource } from '#/shared/common/Film';
import { houseOf, houseOfColour } from '#/shared/houses';
import { useRecord } from '#/shared/reading';
import { readChildren } from '#/shared/records/database';
import { openFileAddress } from '#/shared/records/files';
import { Afterwards, useStands } from '#/shared/scene/Afterwards';
import { useUser } from '#/shared/user';
import { SightView } from './SightView';
import { sights } from './sights';

const places = ['1st', '2nd', '3rd'] as const;
const LISTED = 10;

const films = new Map<string, FilmSource>();

/** A film that lies in the cloud. */
function cloudFilm(name: string): FilmSource {
  const known = films.get(name);
  if (known) return known;
  const load: FilmSource = async () => {
    const reply = await fetch(openFileAddress(`images/json/${name}.json`));
    if (!reply.ok) throw new Error(`The film ${name} did not come: ${reply.status}`);
    return { default: (await reply.json()) as object };
  };
  films.set(name, load);
  return load;
}

/** The films of today's first three runners of a house, as far as they have moved. */
async function readRunners(company: string): Promise<string[]> {
  const listed = await readChildren(`running_track/${company}/daily`, { first: LISTED });
  return listed
    .flatMap(({ value }) => ({ house: houseOfColour(value.color), distance: Number(value.distance) }))
    .filter(({ house }) => house)
    .slice(0, places.length)
    .flatMap(({ house, distance }, place) => (distance > 0 ? `${house?.village.colour}_${places[place]}` : []));
}

/** What stands and runs on the track: today's first three, and the shop of the house that leads the month. */
export function Track({ leader }: { leader: string | undefined }) {
  const company = useUser()?.company;
  const { record: runners = [] } = useRecord(readRunners, useStands() ? company : undefined);
  const house = houseOf(leader);
  return (
    <View style={[styles.whole, { top: LOWER, bottom: -LOWER }]}>
      {runners?.map((name) => (
        <Film key={name} load={cloudFilm(name)} loop autoPlay style={styles.whole} />
      ))}
      <SightView sight={house?.village.shop ?? sights.shop} />
      {house && (
        <Afterwards>
          <Film key={leader} load={cloudFilm(`${house.village.colour}_text`)} loop autoPlay style={styles.whole} />
        </Afterwards>
      )}
    </View>
  );
}

export const LOWER = 40;

const styles = StyleSheet.create({ whole: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
