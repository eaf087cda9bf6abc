import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { saveConfig } from '#/app/models/config';
import { open, type SceneProps } from '#/app/router';
import { store } from '#/app/store';
import { setCoin } from '#/shared/actions';
import { Film } from '#/shared/common/Film';
import { Picture } from '#/shared/common/Picture';
import { useCompany } from '#/shared/company';
import { type SoundName, sounds } from '#/shared/device/sounds';
import { vibration } from '#/shared/device/vibration';
import { requestUpdate } from '#/shared/records/user';
import { useTimers } from '#/shared/scene/hooks';
import { currentUser, useUser } from '#/shared/user';
import { learned, remaining } from './charge';
import { type CoinTile, type Counter, coinTiles } from './coinTiles';
import { Countdown } from './Countdown';
import { gemTile } from './gemTile';
import { powerupimage } from './powerupimage';
import { Recharge } from './recharge/Recharge';
import { fullPower, Shine, Tile } from './Tile';
import { usePowerUps } from './usePowerUps';

export interface PowerUpsProps {
  /** Grows with each look at the scene: the tiles are read anew. */
  visit: number;
  /** What a power-up handed back when it closed. */
  returned: SceneProps<'quizend'>;
  /** The list has been scrolled away from the tiles; they play again when it is back. */
  away: boolean;
  /** Loads the feed from its newest card. */
  reload: () => void;
  /** Coins leave the balance. */
  onSpend: (coins: 3 | 5) => void;
}

const spotlights = {
  coins: () => import('#/animations/ufo-yellow.json'),
  pending: () => import('#/animations/ufo-orange-pending.json'),
  overdue: () => import('#/animations/ufo-orange-overdue.json'),
};
const gemPictures = {
  pending: require('#/images/power_up_gem/pending.png'),
  overdue: require('#/images/power_up_gem/overdue.png'),
};

/** Where the tiles stand, from the left edge of their base. */
const places = { two: [45, 160], three: [17, 102, 188] } as const;
const HALF_TILE = 32.5;

const isLeader = (user_type: string | null | undefined) => user_type === 'leadership' || user_type === 'superleader';

/** Lets the opening of a power-up be heard and felt, once its scene has come up. */
function celebrate(sound: SoundName): void {
  sounds.play(sound, { volume: 0.5, stopAfter: 1000 });
  vibration.buzz();
  setTimeout(vibration.stop, 1000);
}

/** The power-ups that the user can give to somebody, above the feed. */
export function PowerUps({ visit, returned, away, reload, onSpend }: PowerUpsProps) {
  const user = useUser();
  const company = useCompany();
  const { charges, reviews, reports, read, charge, rest } = usePowerUps(visit);
  const after = useTimers();
  const [told, setTold] = useState<Counter>();
  const [recharging, setRecharging] = useState<Counter>();
  const [filling, setFilling] = useState<Counter>();
  const timezone = user?.timezone ?? 7;

  /** Tells how long a power-up has to charge, and asks anew meanwhile. */
  const tell = (counter: Counter) => {
    setTold(counter);
    after(2000, () => {
      reload();
      void read();
    });
    after(3000, () => setTold(undefined));
  };

  useReturns(returned, {
    gave(counter, days) {
      charge(counter, { days, used: true });
      tell(counter);
    },
    reviewed() {
      rest();
      after(2000, () => void read());
    },
  });

  const press = ({ counter, full, scene }: CoinTile) => {
    if (charges[counter].days === full) {
      open(scene, { arrHashTag: company.hashtag_status ? company.hashtag : [] });
      after(250, () => celebrate('power_up_coin'));
      noteGuideSeen();
    } else if (told || recharging) return;
    else if (company.recharge_powerup) setRecharging(counter);
    else tell(counter);
  };

  const refill = ({ counter, coins, full }: CoinTile) => {
    const payer = currentUser();
    if (!payer || payer.coin < coins) return;
    const before = charges[counter];
    sounds.play('spend_coins', { volume: 0.5, stopAfter: 3000 });
    onSpend(coins);
    setFilling(counter);
    const fill = after(500, () => charge(counter, { days: full }));
    store.dispatch(setCoin(payer.coin - coins));
    requestUpdate(payer.email, `recharge${counter}`).catch((error: unknown) => {
      console.warn('The power-up was not recharged', error);
      fill();
      charge(counter, before);
      const now = currentUser();
      if (now?.email === payer.email) store.dispatch(setCoin(now.coin + coins));
    });
  };

  const hasGem = (company.leadership && isLeader(user?.user_type)) || (reviews ?? user?.isManager ?? false);
  const [first, second, third] = hasGem ? places.three : places.two;
  const gem = gemTile(reports, company.performance_review);
  const wait = (counter: Counter) =>
    remaining({ days: charges[counter].days, full: coinTiles[counter].full }, timezone);

  const coinTile = (tile: CoinTile) => {
    const { counter, coins, full, empty, charges: pictures } = tile;
    const { days } = charges[counter];
    return (
      <Tile label={`Give ${coins} coins`} empty={empty} charge={pictures[days]} onPress={() => press(tile)}>
        {days === full && !away && (
          <>
            <Shine load={spotlights.coins} />
            <Shine load={fullPower} />
          </>
        )}
        {filling === counter && (
          <Shine once load={() => import('#/animations/recharge-fill.json')} onFinish={() => setFilling(undefined)} />
        )}
      </Tile>
    );
  };

  return (
    <View style={styles.row}>
      <Picture source={require('#/images/power_up/base.png')} width={270} height={70} style={styles.base} />
      {!away && (
        <Film load={() => import('#/animations/power-base.json')} loop autoPlay style={[styles.base, styles.glow]} />
      )}
      <View style={styles.tiles}>
        <View style={[styles.tile, { left: first }]}>{coinTile(coinTiles.threecoins)}</View>
        <View style={[styles.tile, { left: second }]}>{coinTile(coinTiles.fivecoins)}</View>
        {hasGem && (
          <View style={[styles.tile, { left: third }]}>
            <Tile
              label={gem.status ? `Give a gem: reviews are ${gem.status}` : 'Give a gem'}
              empty={require('#/images/power_up/1gem1.png')}
              charge={gem.status ? gemPictures[gem.status] : powerupimage.OneGem[gem.charge]}
              onPress={() => {
                open('powerup1gem2');
                after(2950, () => celebrate('power_up_gem'));
                noteGuideSeen();
              }}
            >
              {gem.status && !away && <Shine key={gem.status} load={spotlights[gem.status]} />}
              {gem.status === 'pending' && !away && <Shine load={fullPower} />}
            </Tile>
          </View>
        )}
      </View>
      {told && (
        <Countdown
          middle={(told === 'threecoins' ? first : second) + HALF_TILE}
          remaining={wait(told)}
          onRecharge={company.recharge_powerup ? () => setRecharging(told) : undefined}
        />
      )}
      {recharging && (
        <Recharge
          key={recharging}
          tile={coinTiles[recharging]}
          remaining={wait(recharging)}
          onFull={() => {
            const { full } = coinTiles[recharging];
            charge(recharging, learned(charges[recharging], full, full));
            setRecharging(undefined);
          }}
          onRefill={() => {
            refill(coinTiles[recharging]);
            setRecharging(undefined);
          }}
          onClose={() => setRecharging(undefined)}
        />
      )}
    </View>
  );
}

/** Whoever has opened a power-up needs no guide to them. */
const noteGuideSeen = () => saveConfig('recognitionGuide', { valuestring: '1' });

interface Returns {
  /** Coins were given: what is left of the power-up's charge. */
  gave(counter: Counter, days: number): void;
  reviewed(): void;
}

/** Acts once on what each scene hands back. The marks of earlier returns stay among the props. */
function useReturns(returned: SceneProps<'quizend'>, act: Returns): void {
  const known = useRef(returned);
  const latest = useRef(act);
  latest.current = act;
  useEffect(() => {
    const before = known.current;
    known.current = returned;
    const { threecoins = 1, threecoins2, fivecoins = 1, fivecoins2, onegem, refresh } = returned;
    if (threecoins2 !== before.threecoins2) latest.current.gave('threecoins', threecoins === 1 ? 0 : threecoins);
    else if (fivecoins2 !== before.fivecoins2) latest.current.gave('fivecoins', fivecoins === 1 ? 0 : fivecoins);
    else if (onegem && refresh !== before.refresh) latest.current.reviewed();
  }, [returned]);
}

const styles = StyleSheet.create({
  row: { height: 175 },
  base: { position: 'absolute', bottom: 0, alignSelf: 'center' },
  glow: { width: 245, height: 70 },
  tiles: { position: 'absolute', top: 30, width: 270, height: 75, alignSelf: 'center' },
  tile: { position: 'absolute' },
});
