import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppSelector } from '#/app/store';
import { NoConnectionBar } from '#/shared/common/NoConnectionBar';
import type { PagerControls } from '#/shared/common/Pager';
import { Picture } from '#/shared/common/Picture';
import { TabView } from '#/shared/common/TabView';
import { EnglishOrThai } from '#/shared/common/Text';
import { useSay, type Wording } from '#/shared/language';
import { ProfileHeader } from '#/shared/profileHeader/ProfileHeader';
import { ProfileHeaderCollapsed } from '#/shared/profileHeader/ProfileHeaderCollapsed';
import { palette } from '#/shared/style/palette';
import { headerHeights } from './headerHeights';
import { SpendFilm } from './SpendFilm';
import { type Spent, spendingOf } from './spendings';

interface Props {
  tabs: readonly { label: Wording; content: ReactNode }[];
  /** What was paid last, and a number that tells one payment from the next. */
  payment?: { spent: Spent; number: number };
  onPage?: (index: number) => void;
  ref?: Ref<PagerControls>;
}

/** The page of the rewards: who the user is and what they own, over the tabs. */
export function StoreFrame({ tabs, payment, onPage, ref }: Props) {
  const say = useSay();
  const header = useAppSelector((state) => (state.main.scroll_header === 0 ? 'low' : 'full'));
  const heights = headerHeights(useWindowDimensions());
  const [over, setOver] = useState<number>();
  return (
    <EnglishOrThai>
      <View style={styles.scene}>
        <Picture source={require('#/images/rewards/bg_store.png')} fit="cover" style={StyleSheet.absoluteFill} />
        <View style={{ height: heights[header], marginBottom: header === 'full' ? 20 : 0 }}>
          {header === 'full' ? <ProfileHeader title={say('My Rewards', 'รางวัลของฉัน')} /> : <ProfileHeaderCollapsed />}
        </View>
        <TabView
          ref={ref}
          onPage={onPage}
          tabs={tabs.map(({ label, content }) => ({ label: say(...label), content }))}
        />
        {payment && payment.number !== over && (
          <SpendFilm
            key={payment.number}
            spending={spendingOf(payment.spent, header)}
            top={heights.filmTop[header]}
            onEnd={() => setOver(payment.number)}
          />
        )}
        <NoConnectionBar />
      </View>
    </EnglishOrThai>
  );
}

const styles = StyleSheet.create({ scene: { flex: 1, overflow: 'hidden', backgroundColor: palette.violet } });
