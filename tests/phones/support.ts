import { test as base, expect } from '@playwright/test';
import { type Bundle, bundleFor } from '../../scripts/phone/bundle';
import { lookOf, type Platform, type Size } from '../../scripts/phone/looks';
import { type Phone, startPhone } from '../../scripts/phone/startPhone';
import { enter } from '../../scripts/phone/visit';
import { company, dataSet } from '../support';

interface Fixtures {
  size: Size;
  /** Who is signed in; '' for nobody. */
  as: string;
  /** A phone with the app on it, in the test's own copy of the demo company. Whatever would close the app fails the test. */
  phone: Phone;
}

export const test = base.extend<Fixtures, { bundle: Bundle }>({
  size: ['tall', { option: true }],
  as: ['employee@demo.test', { option: true }],
  // The project's name is that of the platform.
  bundle: [
    // oxlint-disable-next-line no-empty-pattern -- it is read, to learn what else is wanted
    async ({}, hand, { project }) => hand(await bundleFor(project.name as Platform)),
    { scope: 'worker', timeout: 600_000 },
  ],
  phone: async ({ bundle, size, as, baseURL }, hand, info) => {
    const look = lookOf(info.project.name as Platform, size);
    const phone = await startPhone({ look, bundle, cloud: baseURL!, data: dataSet() });
    if (as) await enter(phone, company(), as);
    await hand(phone);
    if (info.errors.length) {
      const file = info.outputPath('phone.png');
      await phone.picture(file);
      await info.attach('phone', { path: file });
    }
    phone.close();
    expect(phone.errors.map(({ stack }) => stack)).toEqual([]);
  },
});
