import { act, renderHook } from '@testing-library/react-native';
import { useSceneHeight } from '#/shared/scene/windowHeight';
import { useBoxHeight } from './useBoxHeight';

jest.mock('#/shared/scene/windowHeight', () => ({ useSceneHeight: jest.fn(), useTallScreenTopPadding: () => 0 }));

test.each([
  ['short texts leave room for the whole box', 640, 100, 256],
  ['a long reason shrinks the box on a short screen', 640, 250, 139],
  ['the box stays visible above a very long reason', 640, 900, 90],
  ['a long reason scrolls on a tall screen', 736, 900, 256],
])('%s', (_, scene, texts, height) => {
  jest.mocked(useSceneHeight).mockReturnValue(scene);
  const { result } = renderHook(() => useBoxHeight(72));
  act(() => result.current.measureTexts({ nativeEvent: { layout: { height: texts } } } as never));
  expect(result.current.boxHeight).toBe(height);
});
