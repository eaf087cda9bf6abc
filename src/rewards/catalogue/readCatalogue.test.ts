import { companyOf } from '#/shared/company/company';
import { askService } from '#/shared/services/askService';
import { readRates } from './readCatalogue';

jest.mock('#/shared/services/askService', () => ({ askService: jest.fn() }));

test('a currency without a response does not delay the list', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  const rates = { USD: { conversion_rate: 34 }, GBP: undefined };
  jest.mocked(askService).mockImplementation((question) => {
    const answer = rates[question.split('/')[2] as keyof typeof rates];
    return answer ? Promise.resolve(answer) : new Promise(() => {});
  });
  const company = companyOf({ balance_based_view: 'Y', billing_currency: 'THB', instant_reward_price: 100 });
  const result = readRates(
    ['USD', 'GBP', 'THB'].map((reward_currency) => ({ reward_currency, price: 5 })),
    company,
  );
  await jest.advanceTimersByTimeAsync(6000);
  expect(await result).toEqual({ USD: 34, GBP: 0 });
  jest.useRealTimers();
});
