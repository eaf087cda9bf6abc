import { createElement, startTransition, Suspense, useCallback, useEffect, useRef, useState } from 'react';
import { type QuestionItem, useAppSelector } from '#/app/store';
import { holdList } from '#/questions/list/hold';
import type { QuestionPageProps } from '#/questions/page/contract';
import { PageBackdrop } from '#/questions/page/PageBackdrop';
import { friendOf } from '#/questions/widgets/friends';
import { isOnline } from '#/shared/device/connection';
import { pageOf, preparePage } from './pages';

/** Keeps the page that it was first drawn with, whatever is fetched meanwhile. */
function Page(props: QuestionPageProps) {
  const [page] = useState(() => pageOf(props.item));
  return page ? createElement(page, props) : null;
}

/** Has the next page and its friend at hand before they are needed. */
function useNextAhead(item: QuestionItem): void {
  const next = useAppSelector(({ main: { questions } }) => questions[questions.indexOf(item) + 1]);
  useEffect(() => {
    if (!next) return;
    const friend = friendOf(next.category);
    Promise.all([preparePage(next), friend?.idle(), friend?.bubble()]).catch(() => undefined);
  }, [next]);
}

/** The page of one item. A new item gets a new page, over a backdrop that stays. */
export function ShownPage({ item }: { item: QuestionItem }) {
  const taken = useRef('');
  const [answered, setAnswered] = useState('');
  const takeAnswer = useCallback(() => {
    if (taken.current === item.key || !isOnline()) return false;
    taken.current = item.key;
    holdList(item.key);
    // The backdrop may follow a moment later than what was tapped.
    startTransition(() => setAnswered(item.key));
    return true;
  }, [item.key]);
  useNextAhead(item);
  return (
    <>
      <PageBackdrop item={item} answered={answered === item.key} />
      <Suspense fallback={null}>
        <Page key={item.key} item={item} takeAnswer={takeAnswer} />
      </Suspense>
    </>
  );
}
