import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { PageDots } from '#/shared/common/PageDots';
import { Pager } from '#/shared/common/Pager';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { analytics } from '#/shared/device/analytics';
import { deviceKeys } from '#/shared/device/keys';
import { platform } from '#/shared/device/platform';
import { requestUpdate } from '#/shared/records/user';
import { Scene } from '#/shared/scene/Scene';
import { palette } from '#/shared/style/palette';
import { currentUser } from '#/shared/user';
import { GuidePage } from './GuidePage';
import { tour } from './tour';

/** Sends this device's push token to the back end. */
async function sendDevice(email: string): Promise<void> {
  const deviceId = await deviceKeys.read('deviceId');
  if (deviceId) await requestUpdate(email, 'deviceId', { deviceId, platform });
}

const pages = tour.map((page) => <GuidePage key={page.english} page={page} />);

interface State {
  page: number;
}

/** A short tour of the app for new users. */
export class UserGuide extends Scene<object, State> {
  override state: State = { page: 0 };
  private lastPageSince = 0;

  protected override opened(): void {
    this.noteScreen(0);
    const email = currentUser()?.email;
    if (email) sendDevice(email).catch(console.warn);
  }

  private noteScreen(page: number): void {
    analytics.screen(`UserGuide${page + 1}`, `UserGuide${page + 1}Class`);
    if (page === tour.length - 1) this.lastPageSince = Date.now();
  }

  private readonly turn = (page: number) => {
    this.setState({ page });
    this.noteScreen(page);
    const email = currentUser()?.email;
    if (email) analytics.event('UserGuide', { click: 'slide', email, page });
  };

  private readonly done = () => {
    const email = currentUser()?.email;
    if (email) analytics.event('UserGuide6', { click: 'DONE', email, time: Date.now() - this.lastPageSince });
    open('main');
  };

  override render() {
    const { page } = this.state;
    return (
      <View style={styles.guide}>
        <Pager pages={pages} page={page} onPage={this.turn} />
        <View style={styles.dots}>
          <PageDots count={tour.length} page={page} />
        </View>
        {page === tour.length - 1 && (
          <Touch onPress={this.done} style={styles.done}>
            <Text font="bold" size={14} color={palette.white}>
              DONE
            </Text>
          </Touch>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  guide: { flex: 1, backgroundColor: '#000000' },
  dots: { position: 'absolute', left: 0, right: 0, bottom: 41, pointerEvents: 'none' },
  done: { position: 'absolute', right: 25, bottom: 20, height: 50, paddingLeft: 25, justifyContent: 'center' },
});
