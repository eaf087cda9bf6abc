import { onStandingsUpdated, requestStandings } from './writes';

test.each(['OK', ''])('listeners are called even if the service answers "%s"', async (answer) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(answer));
  const counted = jest.fn();
  const stop = onStandingsUpdated(counted);
  requestStandings('ann', 'x', ['2026-03-04']);
  await new Promise(setImmediate);
  expect(counted).toHaveBeenCalledTimes(1);
  expect(warn).not.toHaveBeenCalled();
  stop();
});
