import { memo, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { store, useAppSelector } from '#/app/store';
import { useCollapsingHeader } from '#/profile/useCollapsingHeader';
import { setInitiateId, updateRewards } from '#/shared/actions';
import { List } from '#/shared/common/List';
import { Notice } from '#/shared/common/Notice';
import { AllCardReward } from '#/shared/common/rewards/CatalogueCard';
import { isGroup } from '#/shared/common/rewards/rules';
import { Toast, useToast } from '#/shared/common/Toast';
import { useCompany } from '#/shared/company';
import { analytics } from '#/shared/device/analytics';
import { isOnline } from '#/shared/device/connection';
import { useSay } from '#/shared/language';
import { usePages } from '#/shared/reading';
import { numberOr } from '#/shared/records/numberOr';
import { useTimers } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { drafts } from '#/shared/writing/drafts';
import { BeginSheet } from '../groups/BeginSheet';
import { InviteSheet } from '../groups/InviteSheet';
import { JoinSheet } from '../groups/JoinSheet';
import type { Invitation } from '../groups/records';
import { takeFirstPlace, takePlace } from '../groups/taking';
import { useRequestedGroup } from '../groups/useRequestedGroup';
import { DoorCard } from '../parts/DoorCard';
import { failed, joined, noSpots, redeemed } from '../parts/messages';
import { usePurchase } from '../parts/usePurchase';
import { priceIn } from '../payment/price';
import { type Order, redeem } from '../payment/purchase';
import { noteOf, OrderSheet } from './OrderSheet';
import type { Row } from './offers';
import { readCatalogue } from './readCatalogue';
import { rewardToShow } from './rewardToShow';
import { TagStrip } from './TagStrip';
import { useShelves } from './useShelves';
import { withTag } from './offers';

const Card = memo(AllCardReward);

const DOUBLE_TAP = 300;

export interface Spending {
  /** Coins have gone. */
  onRedeemCoinDone?: () => void;
  /** Gems have gone: what one unit costs. */
  onRedeemGemDone?: (price: number) => void;
}

const idOf = ({ initiate_key, key }: Row) => initiate_key ?? key;

/** What a chosen group begins with. */
interface Beginning {
  reward: Row;
  size: number;
}

/** The catalogue: everything that the user may redeem now, alone or with others. */
export function AllRewards({ onRedeemCoinDone, onRedeemGemDone }: Spending) {
  const say = useSay();
  const user = useUser();
  const { house_village } = useCompany();
  const pages = usePages(readCatalogue, user?.company);
  const { newest, learn } = useShelves(user?.company);
  const rows = useMemo(() => pages.rows.map(newest), [pages.rows, newest]);
  const [left, setLeft] = useState<readonly string[]>([]);
  const [tag, setTag] = useState<number>();
  const [opened, setOpened] = useState<Row>();
  const [beginning, setBeginning] = useState<Beginning>();
  const [toast, showToast] = useToast<string>();
  const { busy, message, closeMessage, say: tell, buy } = usePurchase();
  const after = useTimers();
  const onScroll = useCollapsingHeader();
  const wanted = useAppSelector((state) => state.main.initiate_id);

  const show = (row: Row) => isOnline() && setOpened(row);

  useEffect(() => {
    analytics.screen('AllRewards', 'AllRewardsClass');
    void rewardToShow().then((row) => row && isOnline() && setOpened(row));
  }, []);
  useEffect(() => {
    if (rows.length > 0) store.dispatch(updateRewards(rows));
  }, [rows]);
  useRequestedGroup(wanted ? rows.find((row) => row.initiate_key === wanted) : undefined, (group) => {
    store.dispatch(setInitiateId(''));
    setOpened(group);
  });

  const order = (chosen: Order) => {
    const { reward, currency, units } = chosen;
    void buy({
      run: () => redeem(chosen),
      onDone() {
        if (currency === 'coin') onRedeemCoinDone?.();
        else onRedeemGemDone?.(priceIn('gem', reward));
        drafts.forget(noteOf(reward));
        if (reward.newtype !== 'Donation') return;
        const { totaldonation, price } = reward;
        learn(reward.key, { totaldonation: numberOr(0, totaldonation) + units * numberOr(0, price) });
      },
      thanks: redeemed((reward as Row).instant),
    });
  };

  const join = (group: Row) =>
    void buy({
      run: () => takePlace(group.initiate_key ?? '', priceIn('coin', group)),
      onDone() {
        setLeft((known) => [...known, idOf(group)]);
        onRedeemCoinDone?.();
      },
      refused: noSpots,
      thanks: joined,
      lasts: 2200,
    });

  const begin = ({ reward, size }: Beginning, invite: Invitation | undefined, isInvite: boolean) => {
    if (!isOnline()) return;
    // A second tap still finds the sheet, not what lies below.
    after(DOUBLE_TAP, () => setBeginning(undefined));
    // Once begun it counts as sent, however long the cloud takes: other purchases go on meanwhile.
    takeFirstPlace({ reward: reward.key, coins: priceIn('coin', reward), numspots: size, invite }).then(
      (ending) => {
        if (ending !== 'done') return;
        showToast(isInvite ? 'Invites sent! Thanks for initiating!' : 'Group reward initiated!');
        onRedeemCoinDone?.();
      },
      () => tell(failed),
    );
  };

  const close = () => setOpened(undefined);
  const reward = opened && newest(opened);
  const shown = withTag(rows, tag).filter((row) => !left.includes(idOf(row)));
  const sheet = { busy, onOrder: order, onClose: close };
  return (
    <View style={styles.tab}>
      <List
        rows={{ ...pages, rows: shown }}
        keyOf={idOf}
        renderRow={(row) => <Card item={row} user={user ?? {}} redeemColor="#0097A7" onPress={() => show(row)} />}
        header={<TagStrip chosen={tag} onChoose={setTag} />}
        inset={styles.inset}
        color={palette.white}
        pull
        onScroll={onScroll}
      />
      {house_village && (
        <DoorCard
          icon={require('#/images/village_guide/guidem-giftshop.png')}
          question={say('Want to gift a reward?', 'อยากส่งของขวัญให้คนอื่นหรือเปล่า?')}
          way={say('Visit the ', 'ไปที่ ')}
          place="Gift Shop"
          onPress={() => open('giftshop')}
        />
      )}
      {reward?.initiate ? (
        <JoinSheet group={reward} busy={busy} onJoin={() => join(reward)} onClose={close} />
      ) : reward && isGroup(reward) ? (
        <BeginSheet {...sheet} reward={reward} onBegin={(size) => setBeginning({ reward, size })} />
      ) : (
        reward && <OrderSheet {...sheet} reward={reward} />
      )}
      {beginning && !opened && (
        <InviteSheet
          {...beginning}
          onBegin={(invite, isInvite) => begin(beginning, invite, isInvite)}
          onClose={() => setBeginning(undefined)}
        />
      )}
      {toast && (
        <View style={styles.toast}>
          <Toast>{toast}</Toast>
        </View>
      )}
      {message && (
        <Notice title={message.title} button={message.button} onClose={closeMessage}>
          {message.text}
        </Notice>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  inset: { paddingBottom: 100 },
  /** Above the way to the gift shop. */
  toast: { position: 'absolute', left: 0, right: 0, bottom: 44, pointerEvents: 'none' },
});
