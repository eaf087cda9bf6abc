import { useEffect, useRef, useState } from 'react';
import type { KnownEntry } from '#/shared/battle/ranking';
import { MEGA_VOTE, VOTE } from '#/shared/battle/scores';
import { inBackground } from '#/shared/inBackground';
import { useAllPages } from '#/shared/reading';
import { useTimers } from '#/shared/scene/hooks';
import { currentUser } from '#/shared/user';
import { judge, readUnjudged } from '../judgements';

/** Milliseconds for which a vote is celebrated before the next entry shows. */
const PACE = 3600;

/** What the user has just given the entry that shows. */
export interface GivenVote {
  gain: number;
  /** No other entry follows. */
  last: boolean;
}

/** Leads the user through the entries that they have not judged yet, the oldest first. */
export function useVoting(mission: string) {
  const user = currentUser();
  const { rows: entries, ...reading } = useAllPages(readUnjudged, user?.company, mission, user?.email);
  const isWhole = !reading.loading && !reading.failed;

  const [index, setIndex] = useState(0);
  const [given, setGiven] = useState<GivenVote>();
  const after = useTimers();
  const stopPace = useRef(() => {});
  const entry = entries[index];
  const following = entries[index + 1];
  // A report is answered later: by then another entry may show.
  const shown = useRef(entry?.id);
  useEffect(() => {
    shown.current = entry?.id;
  }, [entry]);

  const next = () => {
    stopPace.current();
    setGiven(undefined);
    setIndex((place) => place + 1);
  };

  return {
    entry,
    /** To be fetched ahead. */
    following,
    given,
    isOver: isWhole && (!entry || given?.last === true),
    reading,
    /**
     * Gives the entry a vote, or a mega vote that leaves so many. Goes on by itself; nothing while the last one is
     * celebrated.
     */
    vote(left?: number): Promise<void> | undefined {
      if (!entry || given) return undefined;
      const isMega = left !== undefined;
      const last = isWhole && !following;
      setGiven({ gain: isMega ? MEGA_VOTE : VOTE, last });
      if (!last) stopPace.current = after(PACE, next);
      return judge(entry, isMega ? 'megavote' : 'vote', left);
    },
    skip() {
      if (!entry) return;
      if (!given) inBackground(judge(entry, 'skip'), 'An entry will be shown once more');
      next();
    },
    async report(reported: KnownEntry): Promise<void> {
      await judge(reported, 'report');
      if (shown.current === reported.id) next();
    },
  };
}
