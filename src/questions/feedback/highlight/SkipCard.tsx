import { StyleSheet, View } from 'react-native';
import { TextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import type { Progress } from '../skill/SkillBar';
import { Label, SummaryCard } from './SummaryCard';

interface Props {
  progress: Progress;
  hasManager: boolean;
  onContinue(): void;
}

/** Shown after a skip: no progress and no conversation. */
export function SkipCard({ progress, hasManager, onContinue }: Props) {
  const say = useSay();
  return (
    <SummaryCard
      progress={progress}
      today="+0"
      todayLabel={say('Today’s Progress', 'ความคืบหน้าวันนี้')}
      button="CONTINUE"
      slideMs={800}
      onContinue={onContinue}
    >
      <TextLanguage.Provider value="en">
        <View style={styles.line}>
          <Label>{hasManager ? 'No Conversation Initiated' : 'Self-reflection Not Completed'}</Label>
        </View>
      </TextLanguage.Provider>
    </SummaryCard>
  );
}

const styles = StyleSheet.create({ line: { paddingHorizontal: 12, marginBottom: 8 } });
