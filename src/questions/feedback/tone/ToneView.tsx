import { StyleSheet, View } from 'react-native';
import { Film } from '#/shared/common/Film';
import { EffortRing } from '#/shared/writing/meter/EffortRing';
import { ReadyFilm } from '#/shared/writing/meter/ReadyFilm';
import { ToneMeter } from '#/shared/writing/meter/ToneMeter';
import { useWriting } from '#/shared/writing/useWriting';
import type { Writing, Written } from '#/shared/writing/Writing';

const NOT_CONVINCING = 'rgb(255, 82, 0)';

const isFull = ({ effort }: Written) => effort >= 100;
const isThoughtful = ({ openAITone }: Written) => (openAITone?.rating ?? 0) > 1;

/** A long text under one's name that its skill does not show in is told so by the ring. */
const lacksSkill = (written: Written) =>
  written.isOn && written.powerSkill.length > 0 && isFull(written) && !isThoughtful(written);

export const skillColor = (written: Written) => (lacksSkill(written) ? NOT_CONVINCING : written.animated_color);

/** Turns when it appears, and again when the rating changes. */
function BonusCoin({ writing, shown }: { writing: Writing; shown: boolean }) {
  const rating = useWriting(writing, (written) => written.openAITone?.rating);
  return <ReadyFilm key={rating} shown={shown} load={() => import('#/animations/spin-coin-4.json')} size={48} />;
}

interface Props {
  writing: Writing;
  /** Follow-ups show no bonus coin. */
  followUp: boolean;
  /** Key of the skill that the question trains. */
  skill?: string;
  /** The answer is sent: its bonus coin leaves for the balance. */
  sent: boolean;
  onPress(): void;
}

/** How good the answer is so far, and the coin more that a full and thoughtful one earns. */
export function ToneView({ writing, followUp, skill, sent, onPress }: Props) {
  const bonus = useWriting(writing, (written) => !followUp && written.isOn && isFull(written) && isThoughtful(written));
  if (bonus && sent) {
    return (
      <View style={styles.leaving}>
        <Film load={() => import('#/animations/spin-coin-6.json')} autoPlay width={48} height={80} />
      </View>
    );
  }
  return (
    <ToneMeter writing={writing} onPress={onPress}>
      {!followUp && <BonusCoin writing={writing} shown={bonus} />}
      {!bonus && <EffortRing writing={writing} color={skill ? skillColor : undefined} />}
    </ToneMeter>
  );
}

const styles = StyleSheet.create({ leaving: { position: 'absolute', top: -51, right: -24 } });
