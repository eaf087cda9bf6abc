import { Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '#/app/store';
import { device } from '#/shared/device/device';
import { push } from '#/shared/device/push';
import { reports } from '#/shared/device/reports';
import { useAppFonts } from './fonts';
import { onOpened } from './notifications';
import { Router } from './Router';

// Once for each process: Android draws the whole app anew when a setting of the phone changes.
reports.start();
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
