import { useEffect, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';

/** If `refreshing` doesn't become true within these milliseconds after a pull, nothing is being refreshed. */
const START_MS = 1000;

/**
 * Shows the spinner only after the user has pulled. iOS makes room for it above the rows, so a refresh in the
 * background would push them down.
 */
export function PullToRefresh({ refreshing, onRefresh, ...list }: RefreshControlProps) {
  const [isPulled, setIsPulled] = useState(false);
  const [wasRefreshing, setWasRefreshing] = useState(refreshing);
  if (refreshing !== wasRefreshing) {
    setWasRefreshing(refreshing);
    if (!refreshing) setIsPulled(false);
  }
  const hasNotStarted = isPulled && !refreshing;
  useEffect(() => {
    if (!hasNotStarted) return undefined;
    const timer = setTimeout(() => setIsPulled(false), START_MS);
    return () => clearTimeout(timer);
  }, [hasNotStarted]);
  const pull = () => {
    setIsPulled(true);
    onRefresh?.();
  };
  return <RefreshControl {...list} refreshing={isPulled} onRefresh={pull} />;
}
