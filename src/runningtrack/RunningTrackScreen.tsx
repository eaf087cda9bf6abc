import { StatusBar } from 'expo-status-bar';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { NoConnectionBar } from '#/shared/common/NoConnectionBar';
import { EnglishOrThai } from '#/shared/common/Text';
import { sounds } from '#/shared/device/sounds';
import type { Period } from '#/shared/running/records';
import { Scene } from '#/shared/scene/Scene';
import { palette } from '#/shared/style/palette';
import { AvatarPicker } from './avatars/AvatarPicker';
import { Boosters } from './boosters/Boosters';
import { Distance } from './head/Distance';
import { Header } from './head/Header';
import { PeriodTabs } from './head/PeriodTabs';
import { cards, overlays } from './panels';
import { Sky } from './sky/Sky';
import { Track } from './track/Track';

/** After the door has closed. */
const ENTRY_SOUND = 200;

interface State {
  period: Period;
  scrolled: boolean;
  /** The avatar at which the picker is open. */
  avatar?: string;
}

/** The company's race. The scene puts its areas together; each knows its own records (see `panels.ts`). */
export class RunningTrackScreen extends Scene<object, State> {
  override state: State = { period: 'daily', scrolled: false };

  protected override opened(): void {
    this.after(ENTRY_SOUND, () => sounds.play('enter_running_track', { volume: 0.5 }));
    this.whileOpen(() => sounds.stop('enter_running_track'));
  }

  protected override onBack(): boolean {
    this.leave();
    return true;
  }

  private readonly leave = (): void => open('village');
  private readonly choose = (period: Period) => this.setState({ period });
  private readonly showAvatar = (avatar: string) => this.setState({ avatar });
  private readonly closeAvatars = () => this.setState({ avatar: undefined });

  private readonly onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const scrolled = nativeEvent.contentOffset.y > 2;
    if (scrolled !== this.state.scrolled) this.setState({ scrolled });
  };

  override render() {
    const { period, scrolled, avatar } = this.state;
    const panel = { period, showAvatar: this.showAvatar };
    return (
      <EnglishOrThai>
        <View style={styles.scene}>
          <StatusBar style="light" />
          <ScrollView keyboardShouldPersistTaps="handled" onScroll={this.onScroll} scrollEventThrottle={16}>
            <Sky />
            <Track {...panel} />
            <View style={styles.cards}>
              {Object.entries(cards).map(([name, Card]) => (
                <Card key={name} {...panel} />
              ))}
            </View>
            <Distance period={period}>
              <Boosters />
            </Distance>
            <PeriodTabs period={period} onChange={this.choose} />
          </ScrollView>
          <Header scrolled={scrolled} onClose={this.leave} />
          <NoConnectionBar />
          {Object.entries(overlays).map(([name, Overlay]) => (
            <Overlay key={name} {...panel} />
          ))}
          {avatar && <AvatarPicker avatar={avatar} onClose={this.closeAvatars} />}
        </View>
      </EnglishOrThai>
    );
  }
}

const styles = StyleSheet.create({
  scene: { flex: 1, backgroundColor: palette.mist, overflow: 'hidden' },
  cards: { paddingHorizontal: 10, paddingVertical: 10, gap: 10 },
});
