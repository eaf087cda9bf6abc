import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Picture } from '#/shared/common/Picture';
import { PanZoom, type PanZoomControls } from '#/shared/common/panZoom';
import { Toast, useToast } from '#/shared/common/Toast';
import { Touch } from '#/shared/common/Touch';
import { currentCompany } from '#/shared/company';
import { analytics } from '#/shared/device/analytics';
import { type House, houseOf } from '#/shared/houses';
import { type CompanyHouse, readCompanyHouses } from '#/shared/houses/records';
import { useSay } from '#/shared/language';
import { Scene } from '#/shared/scene/Scene';
import { currentUser, useUser } from '#/shared/user';
import { readMap, saveMap } from '#/shared/village/mapRow';
import { getAllowedWeather } from '#/shared/weather/here';
import { WeatherFilm } from '#/shared/weather/WeatherFilm';
import { type Door, VillageMap } from './VillageMap';

interface Props {
  records: readonly CompanyHouse[];
  map: React.RefObject<PanZoomControls | null>;
  /** Stores where the map is, then opens what comes next. */
  onLeave: (next: () => void) => void;
}

/** What can be entered; behind the other doors people are still at work. */
const isOpen = (door: Door): door is 'giftshop' | 'runningtracknew' | 'townHallMain' =>
  door === 'giftshop' || door === 'runningtracknew' || (door === 'townHallMain' && currentCompany().townhall);

function Village({ records, map, onLeave }: Props) {
  const say = useSay();
  const house_id = useUser()?.house_id;
  const [closed, showClosed] = useToast<true>();
  const enter = (door: Door) => (isOpen(door) ? onLeave(() => open(door)) : showClosed(true));
  return (
    <View style={styles.scene}>
      <VillageMap
        ref={map}
        records={records}
        onEnter={enter}
        onHouse={(house: House) => onLeave(() => open('houses', { house_id: house.house_id }))}
      />
      <WeatherFilm />
      <Touch label={say('Close')} onPress={() => onLeave(() => open('quizend'))} style={styles.close}>
        <Picture source={require('#/images/village/round-close.png')} width={28} height={28} />
      </Touch>
      {!houseOf(house_id) && (
        <Touch
          label={say('Find your house', 'หาบ้านของคุณ')}
          onPress={() => onLeave(() => open('housesstep'))}
          style={styles.join}
        >
          <Picture source={require('#/images/village/btn-joinhouse.png')} width={160} height={48} />
        </Touch>
      )}
      {closed && <Toast>{say('This door opens soon. Come back for a look!', 'ประตูนี้จะเปิดเร็ว ๆ นี้ แวะมาดูใหม่นะ!')}</Toast>}
    </View>
  );
}

/** The map that leads everywhere. */
export class VillageScreen extends Scene<{ src?: string }> {
  static ahead = () => PanZoom.fetch();

  private readonly map = createRef<PanZoomControls>();
  private records: readonly CompanyHouse[] = [];

  protected override opened(): void {
    const { company, email } = currentUser() ?? {};
    void getAllowedWeather();
    analytics.event('Village', { company, user: email, page: 'Village' });
  }

  protected override onBack(): boolean {
    this.leave(() => open('quizend'));
    return true;
  }

  private readonly leave = (next: () => void): void => {
    const place = this.map.current?.place();
    const own = this.records.find(({ house }) => house === currentUser()?.house_id);
    // A house that has not been read yet is shown as before: its level must not be news once more.
    const { xp, xp_want, house_name, level } = own ?? readMap() ?? {};
    if (place) {
      saveMap({
        positionX: place.x,
        positionY: place.y,
        scale: place.scale,
        xp: Math.trunc(xp ?? 0),
        xp_want: Math.trunc(xp_want ?? 0),
        house_name: house_name ?? '',
        level: level ?? 1,
      });
    }
    next();
  };

  override render() {
    this.records = this.read(readCompanyHouses, currentUser()?.company).record ?? [];
    return <Village records={this.records} map={this.map} onLeave={this.leave} />;
  }
}

const styles = StyleSheet.create({
  scene: { flex: 1, overflow: 'hidden', backgroundColor: '#000000' },
  close: {
    position: 'absolute',
    top: 39,
    left: 16,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
  },
  join: { position: 'absolute', bottom: 15, alignSelf: 'center' },
});
