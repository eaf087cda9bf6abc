import { StyleSheet, View } from 'react-native';
import type { QuestionItem } from '#/app/store';
import { useLanguage } from '#/app/store/language';
import { SkipButton, SubmitButton, SubmitButton2, SubmitButtonTH } from '#/shared/common/RaisedButton';
import { TextLanguage } from '#/shared/common/Text';
import { isFollowUp } from './answer';

interface Props {
  item: QuestionItem;
  onSkip(): void;
  onSubmit(): void;
}

function Submit({ item, thai, onPress }: { item: QuestionItem; thai: boolean; onPress(): void }) {
  if (isFollowUp(item) && !(Number(item.points) > 0)) return <SubmitButton2 onPress={onPress} />;
  const Button = thai ? SubmitButtonTH : SubmitButton;
  return <Button pointType={item.genus} pointVal={item.points} onPress={onPress} />;
}

/** Buttons to skip and to submit. Those of follow-ups are always in English. */
export function ActionRow({ item, onSkip, onSubmit }: Props) {
  const thai = useLanguage() === 'th' && !isFollowUp(item);
  return (
    <View style={styles.row}>
      <View style={styles.skip}>
        <TextLanguage.Provider value={thai ? 'th' : 'en'}>
          <SkipButton onPress={onSkip}>{thai ? 'ข้าม' : 'SKIP'}</SkipButton>
        </TextLanguage.Provider>
      </View>
      <View style={styles.submit}>
        <Submit item={item} thai={thai} onPress={onSubmit} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14, marginTop: 14 },
  skip: { flex: 1 },
  submit: { flex: 1.8 },
});
