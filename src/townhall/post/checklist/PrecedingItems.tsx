import { StyleSheet, View } from 'react-native';
import { Dialog, Paragraph } from '#/shared/common/Dialog';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  items: readonly string[];
  /** Index of the item that the user has ticked. */
  last: number;
  own: ReadonlySet<number>;
  onCheck: (open: readonly number[]) => void;
  onClose: () => void;
}

/** Offers to tick the items above the one that the user has just ticked. */
export function PrecedingItems({ items, last, own, onCheck, onClose }: Props) {
  const shown = items.slice(0, last + 1);
  const open = [...shown.keys()].filter((index) => !own.has(index));
  return (
    <Dialog
      title="Preceding Items"
      onClose={onClose}
      actions={[
        { label: 'LEAVE UNCHECKED', quiet: true, onPress: onClose },
        {
          label: `CHECK (${open.length})`,
          color: palette.violet,
          onPress() {
            onCheck(open);
            onClose();
          },
        },
      ]}
    >
      <Paragraph>Have you completed the preceding items?</Paragraph>
      {shown.map((item, index) => {
        const isTicked = own.has(index);
        return (
          <View key={index} style={[styles.line, isTicked && styles.done]}>
            <Picture
              source={
                isTicked ? require('#/images/checklist/ic_checked.png') : require('#/images/checklist/ic_unchecked.png')
              }
              tint={isTicked ? undefined : palette.violet}
              width={20}
              height={20}
            />
            <Text size={15} color={palette.ink} style={styles.item}>
              {item}
            </Text>
          </View>
        );
      })}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  done: { opacity: 0.4 },
  item: { flexShrink: 1 },
});
