import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { depth, onNavigation, open, pop } from '#/app/router';
import type { SceneKey } from '#/app/router/scenes';
import { Empty } from '#/shared/common/Empty';
import { FlatButton } from '#/shared/common/FlatButton';
import { StatusBar } from '#/shared/common/StatusBar';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { currentUser } from '#/shared/user';

interface Props {
  name: SceneKey;
  retry: () => void;
}

/** Shows instead of a scene that has thrown while rendering, with a button to continue. */
export function SceneError({ name, retry }: Props) {
  const say = useSay();
  const canPop = useSyncExternalStore(onNavigation, depth) > 0;
  const canGoHome = name !== 'quizend' && currentUser() !== undefined;
  const button = (caption: string, act: () => void) => (
    <FlatButton framed size={14} color={palette.ink} onPress={act} style={styles.button}>
      {caption}
    </FlatButton>
  );
  return (
    <View style={styles.page}>
      <StatusBar background={palette.white} />
      <Empty>
        <Text size={15} color={palette.ink} style={styles.words}>
          {say('This page can’t be shown.', 'ไม่สามารถแสดงหน้านี้ได้')}
        </Text>
        {canPop
          ? button(say('GO BACK', 'ย้อนกลับ'), pop)
          : canGoHome
            ? button(say('GO HOME', 'กลับหน้าหลัก'), () => open('quizend'))
            : button(say('TRY AGAIN', 'ลองอีกครั้ง'), retry)}
      </Empty>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: palette.white },
  words: { textAlign: 'center' },
  button: { height: 44, paddingHorizontal: 20, borderRadius: 22 },
});
