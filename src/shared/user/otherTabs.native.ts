import type { OtherTabs } from './otherTabs';

/** Phones have no tabs. */
export const otherTabs: OtherTabs = { notify() {} };
