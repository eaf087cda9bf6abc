import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { useContext, useEffect, useEffectEvent, useMemo } from 'react';
import { SceneId } from '#/app/router/sceneId';
import type { Pages } from '#/shared/common/List';
import { onRevival } from '#/shared/records/line';
import { forget, isUnderWay, questionAt } from './asked';
import { client } from './client';
import { answerOf, type Known, LONGEST_WAIT, questionOf, type Reader, waitBefore } from './question';
import { hasFailed } from './reading';

/** A part of a long list. */
export interface Page<Row, Next = unknown> {
  rows: Row[];
  /** What the reader needs to find the page after this one; nothing on the last. */
  next?: Next;
}

/**
 * A long list that comes page by page, for the list control: `<List rows={usePages(readPosts, company)} …>`.
 * The reader gets the `next` of the page before; the first page has none.
 */
export function usePages<Row, Next, Args extends unknown[]>(
  read: Reader<Page<Row, Next>, [next: Next | undefined, ...Args]>,
  ...args: Known<Args>
): Pages<Row> & { hasMore: boolean } {
  const question = questionOf(useContext(SceneId), read, args);
  const result = useInfiniteQuery(
    {
      ...question,
      queryFn: (asking) => answerOf(asking, read, [asking.pageParam, ...args]),
      initialPageParam: undefined as Next | undefined,
      getNextPageParam: (page: Page<Row, Next>) => page.next,
    },
    client,
  );
  const { data, isFetchingNextPage, isFetchNextPageError, isRefetching, isRefetchError } = result;
  const more = () => {
    if (result.hasNextPage) void result.fetchNextPage({ cancelRefetch: false });
  };
  const join = useEffectEvent(() => {
    const held = questionAt(question.queryKey);
    return held && isUnderWay(held) ? setTimeout(more, waitBefore(held)) : undefined;
  });
  // Whoever reads on asks for a page that has failed, but need not ask twice for one that is only late.
  const hasMissed = isFetchNextPageError && !isFetchingNextPage;
  useEffect(() => {
    const timer = hasMissed ? join() : undefined;
    return () => clearTimeout(timer);
  }, [hasMissed]);
  const rows = useMemo(() => data?.pages.flatMap((page) => page.rows) ?? [], [data]);
  const failed = hasFailed(result) || isFetchNextPageError || isRefetchError;
  const first = <T>(list: readonly T[]) => list.slice(0, 1);
  const refresh = () => {
    client.setQueryData<InfiniteData<Page<Row, Next>>>(
      question.queryKey,
      (all) => all && { pages: first(all.pages), pageParams: first(all.pageParams) },
    );
    forget(question.queryKey);
    void result.refetch();
  };
  return {
    rows,
    loading: question.enabled && (isFetchingNextPage || (data === undefined && !failed)),
    failed,
    refreshing: isRefetching && !isFetchingNextPage,
    hasMore: result.hasNextPage,
    more,
    refresh,
    again() {
      if (data === undefined) void client.resetQueries({ queryKey: question.queryKey, exact: true });
      else if (isFetchNextPageError) more();
      else refresh();
    },
  };
}

/**
 * The same for a list that is searched as a whole: its pages come one after the other, whether or not somebody scrolls. One
 * that fails is asked for again, without those before it.
 */
export function useAllPages<Row, Next, Args extends unknown[]>(
  read: Reader<Page<Row, Next>, [next: Next | undefined, ...Args]>,
  ...args: Known<Args>
): Pages<Row> {
  const pages = usePages(read, ...args);
  const { rows, hasMore, loading, refreshing, failed } = pages;
  const isNext = hasMore && !loading && !refreshing;
  const ask = useEffectEvent(pages.more);
  useEffect(() => {
    if (!isNext) return undefined;
    if (!failed) return ask();
    const timer = setInterval(() => ask(), LONGEST_WAIT);
    const stop = onRevival(() => ask());
    return () => {
      clearInterval(timer);
      stop();
    };
  }, [isNext, failed, rows]);
  return { ...pages, loading: loading || (isNext && !failed) };
}
