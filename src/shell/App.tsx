import { Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { reports } from '#/app/reports';
import { currentScene, onNavigation } from '#/app/router';
import { store } from '#/app/store';
import { device } from '#/shared/device/device';
import { push } from '#/shared/device/push';
import { useAppFonts } from './fonts';
import { onOpened } from './notifications';
import { Router } from './Router';

/** Loads the crash reporter once the first scene after the start is drawn. */
const stop = onNavigation(() => {
  if (currentScene() === 'main') return;
  stop();
  requestAnimationFrame(reports.load);
});

onNavigation(() => reports.tag('scene', currentScene()));

// At module level, because Android mounts the app again when a system setting changes.
reports.context('device', { platform: Platform.OS, ...device });
push.start(onOpened);

function WithFonts() {
  return useAppFonts() && <Router />;
}

export const App = () => (
  <SafeAreaProvider>
    <Provider store={store}>
      <WithFonts />
    </Provider>
  </SafeAreaProvider>
);
