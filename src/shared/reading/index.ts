export { type Change, Changes, useAllLatest, useLatest, useLatestOf } from './Changes';
export { kept, type Reader } from './question';
export type { Reading } from './reading';
export { remembered } from './remembered';
export { together } from './together';
export { untilSeen } from './untilSeen';
export { type Follower, useFollowed } from './useFollowed';
export { type Page, usePages } from './usePages';
export { useRecord } from './useRecord';
