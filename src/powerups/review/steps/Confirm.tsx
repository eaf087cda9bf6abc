import { StyleSheet } from 'react-native';
import { Flaw } from '#/questions/page/Flaw';
import { Text } from '#/shared/common/Text';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { gemsFor, type Levels, reasonFor, sendLabels } from '../gemRule';
import { RatingGrid } from './RatingGrid';
import { StepButton } from './StepButton';

interface Props {
  /** First name of who is reviewed. */
  name: string;
  levels: Levels;
  /** Why it was not sent. */
  flaw?: Wording;
  onSend: () => void;
}

/** Shows what a review earns before it is sent. */
export function Confirm({ name, levels, flaw, onSend }: Props) {
  const say = useSay();
  const { before, after, thai } = reasonFor(levels);
  return (
    <>
      <RatingGrid {...levels} />
      <Text size={14} color={palette.ink} style={styles.reason}>
        {say(
          say(before) + name + say(after),
          thai.replace('%', () => name),
        )}
      </Text>
      <Flaw flaw={flaw} />
      <StepButton onPress={onSend}>{say(...sendLabels[gemsFor(levels)])}</StepButton>
    </>
  );
}

const styles = StyleSheet.create({ reason: { textAlign: 'center', lineHeight: 20 } });
