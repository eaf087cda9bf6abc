import { StyleSheet } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import { Dialog } from './Dialog';

interface Props {
  title: string;
  children: string;
  onClose(): void;
}

/** Says why something cannot be done. English for everybody. */
export const Notice = ({ title, children, onClose }: Props) => (
  <Dialog onClose={onClose}>
    <TextLanguage.Provider value="en">
      <Text font="bold" size={18} color={palette.ink}>
        {title}
      </Text>
      <Text size={15} color="rgba(0, 0, 0, 0.66)" style={styles.text}>
        {children}
      </Text>
      <Touch onPress={onClose} style={styles.button}>
        <Text font="bold" size={14} color="#00ACC1">
          OK
        </Text>
      </Touch>
    </TextLanguage.Provider>
  </Dialog>
);

const styles = StyleSheet.create({
  text: { marginTop: 12 },
  button: { alignSelf: 'flex-end', padding: 12 },
});
