import { reports } from '#/app/reports';
import { guardListener } from './watch';

test('an error thrown by a listener is reported and passed to onError', () => {
  jest.spyOn(reports, 'error').mockImplementation();
  const fail = jest.fn();
  const listener = guardListener((name: string) => void name.trim(), fail);
  listener('Ann');
  expect(fail).not.toHaveBeenCalled();
  expect(() => listener(7 as unknown as string)).not.toThrow();
  expect([jest.mocked(reports.error).mock.calls.length, fail.mock.calls.length]).toEqual([1, 1]);
});
