import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { PeriodTabs } from '../head/PeriodTabs';
import type { PanelProps } from '../panels';
import { LastMonth } from '../results/LastMonth';
import { StagePanel } from '../stages/StagePanel';
import { cardsStyle, TrackScene } from '../TrackScene';
import { BoosterPanel } from './BoosterPanel';
import { GuideTip } from './GuideTip';
import { Lanes } from './Lanes';
import { RaceCard } from './RaceCard';

/** The older track: all runners on one lane, and a bar for the booster. No other scene opens it. */
export class RunningTrackBoosterScreen extends TrackScene {
  protected override renderTrack({ period, showAvatar }: PanelProps) {
    return (
      <>
        <View>
          <Picture source={require('#/images/running_track/runningtrack.jpg')} width="100%" height={82} fit="fill" />
          <Picture
            source={require('#/images/running_track/label_yourtrack.png')}
            width={96}
            height={21}
            style={styles.label}
          />
          <Lanes period={period} />
        </View>
        <View style={cardsStyle}>
          <RaceCard />
          <StagePanel />
          <LastMonth />
        </View>
        <PeriodTabs period={period} onChange={this.choose} />
        <View style={styles.booster}>
          <BoosterPanel period={period} showAvatar={showAvatar} />
          <GuideTip />
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  label: { position: 'absolute', top: 55, alignSelf: 'center' },
  booster: { position: 'absolute', top: 139, left: 0, right: 0 },
});
