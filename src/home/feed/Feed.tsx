import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SceneProps } from '#/app/router';
import type { Card } from '#/shared/cards/card';
import { Film } from '#/shared/common/Film';
import { List } from '#/shared/common/List';
import { useCompany } from '#/shared/company';
import { loadAllUsers } from '#/shared/people/users';
import { usePages } from '#/shared/reading';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { offsets } from '../frame/layout';
import { PowerUps } from '../powerups/PowerUps';
import { FeedCard } from './FeedCard';
import { NoCards } from './NoCards';
import { readFeed } from './records';
import { SummaryCards } from './summary/SummaryCards';
import { useSummary } from './summary/useSummary';

interface Props {
  visit: number;
  /** What a scene handed back when it closed. */
  returned: SceneProps<'quizend'>;
  openCard: (card: Card) => void;
  /** Coins leave the balance for a power-up. */
  onSpend: (coins: 3 | 5) => void;
}

/** From here on the power-ups are out of sight. */
const AWAY = 186;

/** The company's cards, newest first, below the power-ups and the summary of recent recognition. */
export function Feed({ visit, returned, openCard, onSpend }: Props) {
  const company = useCompany();
  const summary = useSummary(company, visit, returned.summary_recognition);
  const { chosen, filtered, toggle } = useValueFilter();
  const pages = useCards(visit, chosen);
  const [away, setAway] = useState(false);
  const hasValues = company.hashtag_status && company.hashtag.length > 0;
  const waits = pages.loading && pages.rows.length === 0;
  return (
    <View style={[styles.feed, { top: offsets(useWindowDimensions()).feed }]}>
      <List
        rows={waits ? { ...pages, loading: false } : pages}
        keyOf={({ id }) => id}
        renderRow={(card) => <FeedCard card={card} onOpen={openCard} />}
        pull
        color={palette.white}
        inset={styles.cards}
        onScroll={(offset) => {
          if (offset >= AWAY) setAway(true);
          else if (offset <= 0) setAway(false);
        }}
        header={
          <>
            <PowerUps visit={visit} returned={returned} away={away} reload={pages.refresh} onSpend={onSpend} />
            {summary && hasValues && (
              <SummaryCards summary={summary} company={company} chosen={chosen} onChoose={toggle} />
            )}
          </>
        }
        empty={
          waits ? (
            <Film load={() => import('#/animations/loading-dots.json')} loop autoPlay style={styles.dots} />
          ) : (
            <NoCards chosen={company.hashtag.filter(({ name }) => chosen.includes(name))} filtered={filtered} />
          )
        }
      />
    </View>
  );
}

/** The company values that the feed shows alone, by their names. */
function useValueFilter() {
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [filtered, setFiltered] = useState(false);
  const toggle = (value: string) => {
    setFiltered(true);
    setChosen(chosen.includes(value) ? chosen.filter((one) => one !== value) : [...chosen, value]);
  };
  return { chosen, filtered, toggle };
}

/** The cards, from the newest one again with each further visit. */
function useCards(visit: number, chosen: readonly string[]) {
  const user = useUser();
  const company = user?.company;
  const pages = usePages(readFeed, visit > 0 ? company : undefined, chosen);
  const reload = useRef(pages.refresh);
  reload.current = pages.refresh;
  useEffect(() => {
    if (visit > 1) reload.current();
    if (visit > 0 && company) {
      loadAllUsers({ company }).catch((error: unknown) => console.warn('The company’s users did not come', error));
    }
  }, [visit, company]);
  return pages;
}

const styles = StyleSheet.create({
  feed: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  cards: { paddingBottom: 80 },
  dots: { width: 40, height: 40, marginTop: 24, alignSelf: 'center', opacity: 0.8 },
});
