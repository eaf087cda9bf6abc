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

/** The vote that the user has just given the shown entry. */
export interface GivenVote {
  gain: number;
  /** There is no next entry. */
  last: boolean;
}

/** Steps through the entries that the user has not judged yet, oldest first. */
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
  // Another entry may be shown by the time a report was sent.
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
    /** The next entry, whose picture is preloaded. */
    following,
    given,
    isOver: isWhole && (!entry || given?.last === true),
    reading,
    /**
     * Votes for the entry. `left` makes it a mega vote, and is the number that remains. The next entry follows by
     * itself. Returns undefined while the last vote is still being celebrated.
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
      if (!given) inBackground(judge(entry, 'skip'), 'An entry was not skipped');
      next();
    },
    async report(reported: KnownEntry): Promise<void> {
      await judge(reported, 'report');
      if (shown.current === reported.id) next();
    },
  };
}
