import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FOOT_FADE, FootFade } from '#/shared/common/FootFade';
import { Picture } from '#/shared/common/Picture';
import type { PictureSource } from '#/shared/common/pictureSource';
import { RoundCloseButton } from '#/shared/common/RoundCloseButton';
import { SubmitView } from '#/shared/common/StripButton';
import { EnglishOrThai, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

interface Props {
  picture: PictureSource;
  height: number;
  /** Label of the button, in English in every language. */
  next: string;
  onNext: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** Layout of the welcome pages: a white sheet below a picture. */
export function Welcome({ picture, height, next, onNext, onClose, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <EnglishOrThai>
      <View style={styles.page}>
        <RoundCloseButton onPress={onClose} />
        <Picture source={picture} height={height} width="100%" fit="cover" steady />
        <View style={styles.sheet}>
          <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
          <View style={[styles.foot, { paddingBottom: 16 + bottom }]}>
            <FootFade color={palette.white} />
            <TextLanguage.Provider value="en">
              <SubmitView backgroundColor={palette.night} borderColor="#1B1060" onPress={onNext}>
                {next}
              </SubmitView>
            </TextLanguage.Provider>
          </View>
        </View>
      </View>
    </EnglishOrThai>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.white },
  sheet: {
    flex: 1,
    marginTop: -20,
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: palette.white,
  },
  content: { flexGrow: 1, paddingTop: 24, paddingBottom: 8 + FOOT_FADE },
  foot: { paddingTop: 8, paddingHorizontal: 24 },
});
