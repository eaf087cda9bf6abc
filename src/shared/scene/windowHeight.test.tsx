import { renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { AboveNavigationBar } from './AboveNavigationBar';
import { useSceneHeight } from './windowHeight';

test.each([
  ['ends above Android’s navigation buttons', 48, 48],
  ['continues under the home indicator of an iPhone', 34, 0],
])('a scene %s', (_, bottom, less) => {
  const { result } = renderHook(useSceneHeight, {
    wrapper: ({ children }) => (
      <SafeAreaInsetsContext value={{ top: 24, left: 0, right: 0, bottom }}>
        <AboveNavigationBar>{children}</AboveNavigationBar>
      </SafeAreaInsetsContext>
    ),
  });
  expect(result.current).toBe(Dimensions.get('window').height - less);
});
