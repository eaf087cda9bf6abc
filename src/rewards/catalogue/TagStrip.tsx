import { ScrollView, StyleSheet } from 'react-native';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { kept, useRecord } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { readTags } from '../records';

const readKept = kept(600, readTags);

interface Props {
  chosen: number | undefined;
  onChoose: (tag: number | undefined) => void;
}

/** One kind of reward at a time; a second tap shows all again. */
export function TagStrip({ chosen, onChoose }: Props) {
  const tags = useRecord(readKept).record ?? [];
  const isThai = useTextLanguage() === 'th';
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {tags.map(({ name, name_th }, place) => {
        const isChosen = place === chosen;
        return (
          <Touch
            key={name}
            aria-pressed={isChosen}
            onPress={() => onChoose(isChosen ? undefined : place)}
            style={[styles.chip, isChosen && styles.chosen]}
          >
            <Text font="bold" size={13} color={isChosen ? palette.deep : palette.white}>
              {(isThai && name_th) || name}
            </Text>
          </Touch>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  chip: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 17,
    borderColor: palette.white,
  },
  chosen: { backgroundColor: palette.white },
});
