import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sheet, type SheetControls } from '#/shared/common/Sheet';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

interface Props {
  title: string;
  /** The sheet has changes that are not applied yet. */
  changed: boolean;
  onReset: () => void;
  /** Called when the sheet has closed, in any way. Its changes are applied then. */
  onHide: () => void;
  children: ReactNode;
}

/** The sheet of a list's filter. */
export function FilterSheet({ title, changed, onReset, onHide, children }: Props) {
  const say = useSay();
  const sheet = useRef<SheetControls>(null);
  return (
    <Sheet ref={sheet} label={title} onClose={onHide}>
      <View style={styles.content}>
        <Text font="bold" size={18} color={palette.ink} role="heading">
          {title}
        </Text>
        {children}
        <View style={styles.foot}>
          <Touch onPress={onReset} style={styles.button}>
            <Text font="bold" size={14} color={palette.slate}>
              {say('RESET', 'ล้าง')}
            </Text>
          </Touch>
          <Touch onPress={() => sheet.current?.close()} style={[styles.button, styles.hide]}>
            <Text font="bold" size={14} color={palette.white}>
              {changed ? say('FILTER', 'ตัวกรอง') : say('HIDE', 'ซ่อน')}
            </Text>
          </Touch>
        </View>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { flexShrink: 1, gap: 16, paddingHorizontal: 24, paddingBottom: 24 },
  foot: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { minWidth: 96, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  hide: { paddingHorizontal: 24, backgroundColor: palette.petrol },
});
