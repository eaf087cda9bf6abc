import { Pressable, StyleSheet } from 'react-native';
import type { QuestionPageProps } from '#/questions/page/contract';
import { moveOn } from '#/questions/page/moveOn';
import { Text } from '#/shared/common/Text';

/** Stands in for a page that is not built, with a way on. */
export function UnbuiltPage({ item }: QuestionPageProps) {
  return (
    <Pressable style={styles.page} onPress={() => moveOn(item)}>
      <Text font="black" size={20} color="#FFFFFF">
        {item.quest_name_en ?? item.key}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 40 } });
