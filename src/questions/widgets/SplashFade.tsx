import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Film } from '#/shared/common/Film';
import { deviceKeys } from '#/shared/device/keys';

/** The day's first question opens out of the splash. Whoever asks first gets the fade. */
async function takeFade(): Promise<boolean> {
  try {
    if ((await deviceKeys.read('show_secondsplash')) !== '1') return false;
    deviceKeys.save('show_secondsplash', '0').catch(() => undefined);
    return true;
  } catch (error) {
    console.warn('The splash was not remembered', error);
    return false;
  }
}

/** Whether this page opens under the fade; undefined until that is known. */
export function useSplashFade(): boolean | undefined {
  const [due, setDue] = useState<boolean>();
  useEffect(() => {
    let open = true;
    void takeFade().then((taken) => open && setDue(taken));
    return () => {
      open = false;
    };
  }, []);
  return due;
}

/** Clouds over the whole page that part once. */
export function SplashFade() {
  const { width, height } = useWindowDimensions();
  const side = Math.max(width, height);
  return (
    <View style={styles.page}>
      <Film load={() => import('#/animations/splash-fade.json')} autoPlay width={side} height={side} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
