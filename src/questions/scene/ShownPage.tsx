import { createElement, Suspense, useCallback, useRef, useState } from 'react';
import type { QuestionItem } from '#/app/store';
import { holdList } from '#/questions/list/hold';
import { PageBackdrop } from '#/questions/page/PageBackdrop';
import { isOnline } from '#/shared/device/connection';
import { pageOf } from './pages';

/** The page of one item. A new item gets a new page, over a backdrop that stays. */
export function ShownPage({ item }: { item: QuestionItem }) {
  const taken = useRef('');
  const [answered, setAnswered] = useState('');
  const takeAnswer = useCallback(() => {
    if (taken.current === item.key || !isOnline()) return false;
    taken.current = item.key;
    holdList(item.key);
    setAnswered(item.key);
    return true;
  }, [item.key]);
  const page = pageOf(item);
  return (
    <>
      <PageBackdrop item={item} answered={answered === item.key} />
      <Suspense fallback={null}>{page && createElement(page, { key: item.key, item, takeAnswer })}</Suspense>
    </>
  );
}
