import type { OtherTabs } from './otherTabs';

/** A phone shows the app once. */
export const otherTabs: OtherTabs = { tell() {} };
