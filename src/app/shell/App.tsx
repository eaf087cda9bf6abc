import { Component } from 'react';
import { Platform } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { device } from '#/shared/device/device';
import { GestureRoot } from '#/shared/device/gestures';
import { push } from '#/shared/device/push';
import { reports } from '#/shared/device/reports';
import { store } from '../store';
import { useAppFonts } from './fonts';
import { onOpened } from './notifications';
import { Router } from './Router';

reports.start();

function WithFonts() {
  return useAppFonts() && <Router />;
}

export class App extends Component {
  constructor(props: object) {
    super(props);
    push.start(onOpened);
    reports.context('device', { platform: Platform.OS, ...device });
  }

  override render() {
    return (
      <GestureRoot style={{ flex: 1 }}>
        <SafeAreaProvider>
          <Provider store={store}>
            <WithFonts />
          </Provider>
        </SafeAreaProvider>
      </GestureRoot>
    );
  }
}
