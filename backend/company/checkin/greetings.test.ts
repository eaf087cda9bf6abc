import { TestCompany } from '../testCompany';

test('the greeting changes at midnight in the company’s time zone', async () => {
  const company = await TestCompany.open();
  const sentence = () => company.cloud.get('company/demo/splash_screen/today/en');
  const first = sentence();
  await company.moveTo('2026-03-04T16:59:00Z');
  expect(sentence()).toBe(first);
  await company.moveTo('2026-03-04T17:01:00Z');
  expect(sentence()).not.toBe(first);
  expect(company.cloud.get('company/demo/splash_screen/color')).toMatch(/^#/);
});
