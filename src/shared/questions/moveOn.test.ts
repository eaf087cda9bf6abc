import { signInAs } from '#/app/models/testUser';
import { isOpen, succeed } from '#/app/router';
import { type QuestionItem, store } from '#/app/store';
import { setQuestionsChanged } from '#/shared/actions';
import { readCompany } from '#/shared/company';
import { held } from '#/shared/records/testDatabase';
import { moveOn } from './moveOn';

jest.mock('#/app/router', () => ({ succeed: jest.fn(), isOpen: jest.fn(() => true) }));
jest.mock('#/shared/records/database', () => require('#/shared/records/testDatabase'));

const shown = () => store.getState().main.questions.find(({ show }) => show)?.key;

beforeEach(() => {
  jest.mocked(succeed).mockClear();
  const item = (key: string, index: number): QuestionItem => ({ key, page: 0, show: index === 0, introduce: false });
  store.dispatch(setQuestionsChanged(['first', 'welcome4'].map(item)));
});

test('shows the next page, and after the last, a welcome page too, what the company has', async () => {
  moveOn({ key: 'first' });
  expect(shown()).toBe('welcome4');
  moveOn({ key: 'welcome4' });
  expect(succeed).toHaveBeenLastCalledWith('questions', 'quizend');

  signInAs({ company: 'x' });
  held.set('company/x', { spark: 'Y' });
  await readCompany();
  moveOn({ key: 'welcome4' });
  expect(succeed).toHaveBeenLastCalledWith('questions', 'spark');
  moveOn({ key: 'welcome4' }, 'quizend');
  expect(succeed).toHaveBeenLastCalledWith('questions', 'quizend');
});

test('does nothing for a page that has gone', () => {
  moveOn({ key: 'welcome4' });
  expect(shown()).toBe('first');
  jest.mocked(isOpen).mockReturnValueOnce(false);
  moveOn({ key: 'first' });
  expect([shown(), jest.mocked(succeed).mock.calls]).toEqual(['first', []]);
});
