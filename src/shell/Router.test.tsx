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
jest.mock('./lazyScenes', () => ({ lazyScene: () => () => mockScene(), preloadNext() {} }));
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

const tap = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

test('a scene that throws is reported, and offers to go back, home, or to retry', async () => {
  await act(async () => open('village'));
  await act(async () => open('myrewards2'));
  await screen.findByText('This page can’t be shown.');
  expect(reports.error).toHaveBeenCalledWith(new Error('odd record'));
  await tap('GO BACK');
  expect([currentScene(), depth()]).toEqual(['village', 0]);
  await tap('GO HOME');
  expect([currentScene(), depth()]).toEqual(['quizend', 0]);
  mockIsBroken = false;
  await tap('TRY AGAIN');
  expect(screen.getByText('It shows')).toBeOnTheScreen();
});
