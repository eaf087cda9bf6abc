import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SkipButton } from '#/shared/common/RaisedButton';
import { InlineSpinner } from '#/shared/common/Spinner';
import { TextLanguage } from '#/shared/common/Text';
import { QuizHeader } from '#/shared/header/QuizHeader';
import { ScrollAboveKeyboard } from '#/shared/scene/ScrollAboveKeyboard';
import { palette } from '#/shared/style/palette';

/** Scrolling column of a page with a form. `foot` is the height of what stays fixed at its bottom. */
export const Form = ({ children, foot = 52 }: { children: ReactNode; foot?: number }) => (
  <ScrollAboveKeyboard contentContainerStyle={{ flexGrow: 1, paddingBottom: foot }}>
    <QuizHeader />
    {children}
  </ScrollAboveKeyboard>
);

interface FormButtonsProps {
  /** Label of the smaller button, which skips the question or goes back. */
  quiet: string;
  onQuiet(): void;
  /** Shows a spinner on the larger button. */
  busy?: boolean;
  /** The larger button. */
  children: ReactNode;
}

/** Always in English. */
export const FormButtons = ({ quiet, onQuiet, busy, children }: FormButtonsProps) => (
  <TextLanguage.Provider value="en">
    <View style={styles.choice}>
      <View style={styles.quiet}>
        <SkipButton onPress={onQuiet}>{quiet}</SkipButton>
      </View>
      <View style={styles.loud}>
        {children}
        {busy && (
          <View style={styles.spinner}>
            <InlineSpinner size="small" color={palette.slate} />
          </View>
        )}
      </View>
    </View>
  </TextLanguage.Provider>
);

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', gap: 14 },
  quiet: { flex: 1 },
  loud: { flex: 1.8 },
  spinner: { position: 'absolute', top: 0, bottom: 0, right: 14, justifyContent: 'center', pointerEvents: 'none' },
});
