import { StatusBar } from 'expo-status-bar';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { NoConnectionBar } from '#/shared/common/NoConnectionBar';
import { Picture } from '#/shared/common/Picture';
import { EnglishOrThai } from '#/shared/common/Text';
import { sounds } from '#/shared/device/sounds';
import type { Period } from '#/shared/running/records';
import { Scene } from '#/shared/scene/Scene';
import { palette } from '#/shared/style/palette';
import { AvatarPicker } from '../avatars/AvatarPicker';
import { Header } from '../head/Header';
import { PeriodTabs } from '../head/PeriodTabs';
import { Health } from '../health/Health';
import { Notices } from '../notices/Notices';
import { LastMonth } from '../results/LastMonth';
import { Sky } from '../sky/Sky';
import { StagePanel } from '../stages/StagePanel';
import { BoosterPanel } from './BoosterPanel';
import { GuideTip } from './GuideTip';
import { Lanes } from './Lanes';
import { RaceCard } from './RaceCard';

const ENTRY_SOUND = 200;

interface State {
  period: Period;
  scrolled: boolean;
  avatar?: string;
}

/** The track as it was: everybody on one lane, and the booster in a line that opens. No way leads here. */
export class RunningTrackBoosterScreen extends Scene<object, State> {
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
    return (
      <EnglishOrThai>
        <View style={styles.scene}>
          <StatusBar style="light" />
          <ScrollView keyboardShouldPersistTaps="handled" onScroll={this.onScroll} scrollEventThrottle={16}>
            <Sky />
            <View>
              <Picture
                source={require('#/images/running_track/runningtrack.jpg')}
                width="100%"
                height={82}
                fit="fill"
              />
              <Picture
                source={require('#/images/running_track/label_yourtrack.png')}
                width={96}
                height={21}
                style={styles.label}
              />
              <Lanes period={period} />
            </View>
            <View style={styles.cards}>
              <RaceCard />
              <StagePanel />
              <LastMonth />
            </View>
            <PeriodTabs period={period} onChange={this.choose} />
            <View style={styles.booster}>
              <BoosterPanel period={period} showAvatar={this.showAvatar} />
              <GuideTip />
            </View>
          </ScrollView>
          <Header scrolled={scrolled} onClose={this.leave} />
          <NoConnectionBar />
          <Notices showAvatar={this.showAvatar} />
          <Health />
          {avatar && <AvatarPicker avatar={avatar} onClose={this.closeAvatars} />}
        </View>
      </EnglishOrThai>
    );
  }
}

const styles = StyleSheet.create({
  scene: { flex: 1, backgroundColor: palette.mist, overflow: 'hidden' },
  label: { position: 'absolute', top: 55, alignSelf: 'center' },
  cards: { paddingHorizontal: 10, paddingVertical: 10, gap: 10 },
  booster: { position: 'absolute', top: 139, left: 0, right: 0 },
});
