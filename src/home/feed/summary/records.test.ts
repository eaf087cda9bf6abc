import { signInAs } from '#/app/models/testUser';
import type { Company } from '#/shared/company';
import { askService } from '#/shared/services/askService';
import { cachedSummary, getCoreValueSummary } from './records';

jest.mock('#/shared/services/askService', () => ({ askService: jest.fn() }));

const company = { hashtag_status: true, hashtag: ['Courage'] } as unknown as Company;

test('a summary that arrives after another user has signed in is not stored', async () => {
  const answer = { status: true, users: { given: 7 } };
  signInAs({ email: 'a@x.com' });
  jest.mocked(askService).mockResolvedValue(answer);
  await getCoreValueSummary(company);
  expect(cachedSummary()).toMatchObject(answer);

  const late = getCoreValueSummary(company);
  signInAs({ email: 'b@x.com' });
  expect(await late).toBeUndefined();
  expect(cachedSummary()).toBeUndefined();
});
