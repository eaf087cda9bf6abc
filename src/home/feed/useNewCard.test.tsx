import { renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '#/app/store';
import type { Card } from '#/shared/cards/card';
import { advanceTimers } from '#/shared/testClock';
import { useNewCard } from './useNewCard';

const feed = (ids: string) => Array.from(ids, (id) => ({ id }) as Card);

test('a card is new once: when it comes to the top of a feed that is already shown', async () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(({ cards }: { cards: Card[] }) => useNewCard(cards), {
    initialProps: { cards: feed('') },
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const newCardAfter = (ids: string) => {
    rerender({ cards: feed(ids) });
    return result.current;
  };
  expect(newCardAfter('ab')).toBeUndefined();
  expect(newCardAfter('abc')).toBeUndefined();
  expect(newCardAfter('ba')).toBeUndefined();
  expect(newCardAfter('nba')).toBe('n');
  // The next page arrives while the card fades in.
  expect(newCardAfter('nbac')).toBe('n');
  await advanceTimers(1000);
  expect(newCardAfter('nbac')).toBeUndefined();
});
