import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  picture: string | undefined;
  initials?: string;
  /** Faded, for a person who only gets a copy. */
  dimmed?: boolean;
}

/** Small round picture of a person who reads the answer. */
export const Face = ({ picture, initials = '', dimmed = false }: Props) => (
  <View style={styles.rim}>
    {picture ? (
      <Picture source={picture} width={26} height={26} fit="cover" style={[styles.face, dimmed && styles.dimmed]} />
    ) : (
      <View style={[styles.face, styles.initials]}>
        <TextLanguage.Provider value="en">
          <Text font="bold" size={10} color={palette.white} fixed>
            {initials}
          </Text>
        </TextLanguage.Provider>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  rim: { width: 28, height: 28, borderRadius: 14, padding: 1, backgroundColor: '#EDEDED' },
  face: { width: 26, height: 26, borderRadius: 13 },
  dimmed: { opacity: 0.5 },
  initials: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#909090' },
});
