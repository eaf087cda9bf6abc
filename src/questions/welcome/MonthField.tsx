import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { placeholderColor } from '#/shared/common/Input';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { passFocus } from '#/shared/common/takeFocus';
import { useBackCloses } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { months } from '#/shared/time/months';

const ROW = 40;

interface Props {
  month: string;
  onChange: (month: string) => void;
}

/** Field for the month, with a list that opens below it. */
export function MonthField({ month, onChange }: Props) {
  const { height } = useWindowDimensions();
  const [open, setOpen] = useState(false);
  const field = useRef<View>(null);
  useBackCloses(open, () => setOpen(false));
  const visible = height <= 568 ? 4 : 6;
  const toggle = () => {
    Keyboard.dismiss();
    setOpen(!open);
  };
  const choose = (name: string) => {
    passFocus(field.current);
    setOpen(false);
    onChange(name);
  };
  return (
    <TextLanguage.Provider value="en">
      <View style={styles.place}>
        <Touch ref={field} label="Month" onPress={toggle} style={styles.field}>
          <Text size={18} color={month ? palette.ink : placeholderColor} numberOfLines={1} style={styles.month} fixed>
            {month || 'Month'}
          </Text>
          <Picture source={require('#/images/ic_expand.png')} width={16} height={16} />
        </Touch>
        {open && (
          <ScrollView
            style={[styles.list, { height: visible * ROW }]}
            keyboardShouldPersistTaps="handled"
            nestedScrollEnabled
          >
            {months.map((name) => (
              <Touch key={name} onPress={() => choose(name)} style={styles.choice}>
                <Text font={name === month ? 'bold' : 'regular'} size={16} color={palette.ink} fixed>
                  {name}
                </Text>
              </Touch>
            ))}
          </ScrollView>
        )}
      </View>
    </TextLanguage.Provider>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1.7 },
  field: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: palette.white,
  },
  month: { flex: 1, textAlign: 'center' },
  list: {
    marginTop: 4,
    borderRadius: 6,
    backgroundColor: palette.white,
    boxShadow: '0 8px 20px rgba(0, 0, 0, 0.25)',
  },
  choice: { height: ROW, justifyContent: 'center', paddingHorizontal: 16 },
});
