import { createContext, type ReactNode, useCallback, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Input, type InputProps } from '#/shared/common/Input';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { frame, strength } from './colours';

export const Header = ({ children }: { children: ReactNode }) => (
  <View style={styles.header}>
    <View style={styles.disc}>
      <Picture source={require('#/images/Chat_noti.png')} width={18} height={18} />
    </View>
    <Text size={18} color={palette.ink} numberOfLines={2} role="heading" style={styles.title}>
      {children}
    </Text>
  </View>
);

/** Scrolls the form to a vertical offset. */
export const ScrollBody = createContext<(top: number) => void>(() => {});

/** The scrollable part of a form, between its header and the button at the bottom. */
export function Body({ children }: { children: ReactNode }) {
  const body = useRef<ScrollView>(null);
  const scrollTo = useCallback((y: number) => body.current?.scrollTo({ y, animated: true }), []);
  return (
    <ScrollView
      ref={body}
      style={styles.body}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    >
      <ScrollBody.Provider value={scrollTo}>{children}</ScrollBody.Provider>
    </ScrollView>
  );
}

export const Question = ({ children }: { children: ReactNode }) => (
  <Text font="bold" size={14} color={palette.ink} style={styles.question}>
    {children}
  </Text>
);

/** A text field without a score. */
export const TextBox = ({ height = 80, ...input }: InputProps & { height?: number }) => (
  <Input multiline {...input} style={[box.field, box.framed, { height }]} />
);

export const box = StyleSheet.create({
  framed: { borderWidth: 1, borderColor: frame, borderRadius: 4 },
  field: { padding: 12, fontSize: 14, lineHeight: 20, textAlignVertical: 'top', backgroundColor: palette.white },
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 24, paddingTop: 20 },
  disc: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: strength,
  },
  title: { flex: 1 },
  body: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 20, paddingBottom: 24, gap: 12 },
  question: { marginTop: 4 },
});
