import { useEffect, useState } from 'react';
import { RefreshControl, type RefreshControlProps } from 'react-native';

/** After a pull the list begins to read within so many milliseconds, or not at all. */
const BEGINS = 1000;

/** Turns for whoever has drawn the list down. An iPhone makes room for it, and would push the list away from all others. */
export function PullToRefresh({ refreshing, onRefresh, ...list }: RefreshControlProps) {
  const [isPulled, setIsPulled] = useState(false);
  const [wasRefreshing, setWasRefreshing] = useState(refreshing);
  if (refreshing !== wasRefreshing) {
    setWasRefreshing(refreshing);
    if (!refreshing) setIsPulled(false);
  }
  const isInVain = isPulled && !refreshing;
  useEffect(() => {
    if (!isInVain) return undefined;
    const timer = setTimeout(() => setIsPulled(false), BEGINS);
    return () => clearTimeout(timer);
  }, [isInVain]);
  const pull = () => {
    setIsPulled(true);
    onRefresh?.();
  };
  return <RefreshControl {...list} refreshing={isPulled} onRefresh={pull} />;
}
