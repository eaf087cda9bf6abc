import { render } from '@testing-library/react-native';
import { SceneIsCurrent } from '#/app/router/sceneId';
import { pass } from '#/shared/testClock';
import { enterVillage } from './enterVillage';
import { IntoVillage } from './IntoVillage';

jest.mock('./enterVillage', () => ({ enterVillage: jest.fn() }));

const home = (isOnTop: boolean) => (
  <SceneIsCurrent.Provider value={isOnTop}>
    <IntoVillage />
  </SceneIsCurrent.Provider>
);

test('the village waits for an award that opens on the way there', async () => {
  jest.useFakeTimers();
  const { rerender } = render(home(true));
  await pass(400);
  rerender(home(false));
  await pass(600);
  expect(enterVillage).not.toHaveBeenCalled();
  rerender(home(true));
  expect(enterVillage).toHaveBeenCalledTimes(1);
});
