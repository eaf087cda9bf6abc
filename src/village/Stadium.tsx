import { StyleSheet, View } from 'react-native';
import { Film } from '#/shared/common/Film';
import { Picture } from '#/shared/common/Picture';
import type { House } from '#/shared/houses';
import { Afterwards } from '#/shared/scene/Afterwards';
import { layout } from './layout';

const ribbon = () => import('#/animations/ribbon.json');

/** Both films are higher than the stadium, which stands at their foot. */
const [width, height] = layout.stadium;
const film = { position: 'absolute', bottom: 0, width, height: (height * 4) / 3, pointerEvents: 'none' } as const;

/** Searchlights in the colours of the house that leads the battle; they rise behind the stadium. */
export const Searchlight = ({ leader }: { leader: House }) => (
  <Afterwards>
    <Film key={leader.name} load={leader.village.light} loop autoPlay style={film} />
  </Afterwards>
);

/** Its flag, and a shower of ribbons once it is known who has won. */
export const Flag = ({ leader, isWon }: { leader: House; isWon: boolean }) => (
  <View style={styles.whole}>
    <Picture source={leader.village.flag} width="100%" height="100%" />
    {isWon && (
      <Afterwards>
        <Film load={ribbon} loop autoPlay style={film} />
      </Afterwards>
    )}
  </View>
);

const styles = StyleSheet.create({ whole: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
