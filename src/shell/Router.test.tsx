import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { signInAs } from '#/app/models/testUser';
import { reports } from '#/app/reports';
import { currentScene, depth, open } from '#/app/router';
import { store } from '#/app/store';
import { Router } from './Router';

let mockIsBroken = true;
const mockScene = () => {
  if (mockIsBroken) throw new Error('odd record');
  return <Text>It shows</Text>;
};
jest.mock('./sceneCode', () => ({ fetchedScene: () => () => mockScene(), fetchNext() {} }));
jest.mock('./start/Main', () => ({ Main: () => null }));
jest.mock('#/signin/Login', () => ({ Login: () => null }));

beforeEach(() => {
  mockIsBroken = true;
  for (const kind of ['error', 'warn'] as const) jest.spyOn(console, kind).mockImplementation();
  jest.spyOn(reports, 'error');
  signInAs();
  render(
    <Provider store={store}>
      <Router />
    </Provider>,
  );
});

const press = (name: string) => act(() => fireEvent.press(screen.getByRole('button', { name })));

test('a scene that throws an error is reported, and leads back, home, or to another try', () => {
  act(() => open('village'));
  act(() => open('myrewards2'));
  expect(reports.error).toHaveBeenCalledWith(new Error('odd record'));
  press('GO BACK');
  expect([currentScene(), depth()]).toEqual(['village', 0]);
  press('GO HOME');
  expect([currentScene(), depth()]).toEqual(['quizend', 0]);
  mockIsBroken = false;
  press('TRY AGAIN');
  expect(screen.getByText('It shows')).toBeOnTheScreen();
});
